// The one entry of every command: it prepares a fresh machine, then hands over to the script itself.
// Plain JavaScript without packages, since nothing may be installed yet.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import fs from 'node:fs';
import { copyPublicFiles } from './publicFiles.mjs';

const [command, ...args] = process.argv.slice(2);

function stop(message) {
  console.error(message);
  process.exit(1);
}

const OLDEST_NODE = '20.19.4';
if (process.versions.node.localeCompare(OLDEST_NODE, 'en', { numeric: true }) < 0) {
  stop(
    `Node.js ${OLDEST_NODE} or later is needed, this is ${process.version}: install it from nodejs.org.`,
  );
}

const lock = createHash('sha256').update(fs.readFileSync('package-lock.json')).digest('hex');
const marker = 'node_modules/.installed';
const installed = fs.existsSync(marker) && fs.readFileSync(marker, 'utf8') === lock;

if (!installed) {
  console.log('Installing packages, this takes a minute or two…');
  const install = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (install.status !== 0) {
    stop(
      'The packages could not be installed: check the connection to the npm registry and try again.',
    );
  }
  fs.writeFileSync(marker, lock);
}

copyPublicFiles();

const script = spawnSync(process.execPath, ['--import', 'tsx', `scripts/${command}.ts`, ...args], {
  stdio: 'inherit',
  env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
});
process.exit(script.status ?? 1);
