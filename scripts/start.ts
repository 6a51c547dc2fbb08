import { spawn } from 'node:child_process';
import { startLocalServices } from '../local/main';
import { APP_PORT, needPorts, stop } from './ports';

const edition = process.argv.includes('--web') ? 'web' : 'android';

await needPorts([APP_PORT]);
const services = await startLocalServices().catch(stop);

console.log(`
  ${edition === 'web' ? 'Web edition' : 'Android edition'}:  http://localhost:${APP_PORT}
  Sign in with any password as:
${services.accounts.map(({ email, about }) => `    ${email.padEnd(36)}${about}`).join('\n')}
`);

const app = spawn('npx', ['expo', 'start', '--web', '--port', String(APP_PORT)], {
  // Without a terminal's input Expo neither opens a browser nor asks questions.
  stdio: ['ignore', 'inherit', 'inherit'],
  env: { ...process.env, EXPO_PUBLIC_EDITION: edition, BROWSER: 'none' },
  shell: process.platform === 'win32',
});

app.on('exit', async code => {
  await services.stop();
  process.exit(code ?? 0);
});
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => app.kill(signal));
