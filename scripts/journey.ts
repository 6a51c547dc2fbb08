// Runs some journeys against the app that `npm start` or `npm run start:web` is serving.
import { spawnSync } from 'node:child_process';
import fs from 'node:fs';
import { PORTS } from '../local/addresses';
import { EDITION_FILE, stop } from './ports';

const SERVICES = `http://localhost:${PORTS.services}`;

const setRemoteValues = (values: object) =>
  fetch(`${SERVICES}/local/remote-config`, {
    method: 'PUT',
    headers: { 'Content-Type': 'application/json', Connection: 'close' },
    body: JSON.stringify(values),
  });

const answer = await fetch(`${SERVICES}/remote-config`, { headers: { Connection: 'close' } }).catch(
  () => stop('The app is not running: start it with `npm start` or `npm run start:web` first.'),
);
const switchedOn: object = await answer.json();

// Journeys start from the default flags. Ctrl-C ends only them, so that the flags come back.
process.on('SIGINT', () => {});
await setRemoteValues(Object.fromEntries(Object.keys(switchedOn).map(key => [key, null])));
const { status } = spawnSync('npx', ['playwright', 'test', '-c', 'e2e', ...process.argv.slice(2)], {
  stdio: 'inherit',
  env: { ...process.env, BWK_RUNNING_EDITION: fs.readFileSync(EDITION_FILE, 'utf8') },
  shell: process.platform === 'win32',
});
await setRemoteValues(switchedOn);
process.exit(status ?? 1);
