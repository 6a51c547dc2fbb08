import { spawn } from 'node:child_process';
import fs from 'node:fs';
import { PORTS } from '../local/addresses';
import { startLocalServices } from '../local/main';
import { APP_PORT, EDITION_FILE, needPorts, stop } from './ports';

const edition = process.argv.includes('--web') ? 'web' : 'android';

await needPorts([APP_PORT]);
const appUrl = `http://localhost:${APP_PORT}`;
const services = await startLocalServices({ showcaseUrl: appUrl }).catch(stop);
fs.writeFileSync(EDITION_FILE, edition);

const where =
  edition === 'web'
    ? `Web edition:  ${appUrl}`
    : `Android edition:  http://localhost:${PORTS.services}/phone  (without the frame: ${appUrl})`;

console.log(`
  ${where}
  Sign in with any password as:
${services.accounts.map(({ email, about }) => `    ${email.padEnd(36)}${about}`).join('\n')}
`);

const app = spawn('npx', ['expo', 'start', '--web', '--port', String(APP_PORT)], {
  // Without a terminal's input Expo neither opens a browser nor asks questions.
  stdio: ['ignore', 'inherit', 'inherit'],
  // One bundle, or the first visit of each screen would wait seconds for Metro.
  env: { ...process.env, EXPO_PUBLIC_EDITION: edition, BROWSER: 'none', EXPO_NO_METRO_LAZY: '1' },
  shell: process.platform === 'win32',
});

app.on('exit', async code => {
  await services.stop();
  process.exit(code ?? 0);
});
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => app.kill(signal));
