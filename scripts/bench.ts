// What a change costs: start, size and lists, beside an empty app of the same kind.
import { execSync } from 'node:child_process';
import fs from 'node:fs';
import { startLocalServices } from '../local/main';
import { megabytes, timeToText } from './bench/measure';
import { launchBrowser } from './browser.mjs';
import { APP_PORT, needPorts, stop } from './ports';
import { serveFolder } from './staticServer';

const EMPTY_PORT = 8083;
const OUT = 'dist/bench';

await needPorts([APP_PORT, EMPTY_PORT]);

function bundle(project: string, platform: 'web' | 'android', folder: string) {
  const root = process.cwd();
  execSync(
    `${root}/node_modules/.bin/expo export -p ${platform} --output-dir ${root}/${OUT}/${folder}`,
    {
      cwd: project,
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, EXPO_PUBLIC_EDITION: 'android' },
    },
  );
}

console.log('Bundling the app and an empty one…');
for (const platform of ['web', 'android'] as const) {
  bundle('.', platform, `app-${platform}`);
  bundle('scripts/bench/emptyApp', platform, `empty-${platform}`);
}

const services = await startLocalServices().catch(stop);
await serveFolder(`${OUT}/app-web`, APP_PORT);
await serveFolder(`${OUT}/empty-web`, EMPTY_PORT);
const browser = await launchBrowser();

interface Row {
  what: string;
  app: number;
  empty?: number;
  unit: string;
  target?: number;
}

const rows: Row[] = [
  {
    what: 'First screen',
    app: await timeToText(browser, `http://localhost:${APP_PORT}`, 'Log in'),
    empty: await timeToText(browser, `http://localhost:${EMPTY_PORT}`, 'First screen'),
    unit: 'ms',
    target: 1.5,
  },
  {
    what: 'Browser bundle',
    app: megabytes(`${OUT}/app-web`, '.js'),
    empty: megabytes(`${OUT}/empty-web`, '.js'),
    unit: 'MB',
  },
  {
    what: 'Android bundle',
    app: megabytes(`${OUT}/app-android`, '.hbc'),
    empty: megabytes(`${OUT}/empty-android`, '.hbc'),
    unit: 'MB',
  },
];

await browser.close();
await services.stop();

const number = (value: number | undefined, unit: string) =>
  value === undefined ? '' : `${value.toFixed(unit === 'MB' ? 2 : 0)} ${unit}`;
const table = [
  ['', 'App', 'Empty app', 'Ratio', 'Target'],
  ...rows.map(({ what, app, empty, unit, target }) => [
    what,
    number(app, unit),
    number(empty, unit),
    empty ? (app / empty).toFixed(2) : '',
    target ? `≤ ${target}` : '',
  ]),
]
  .map(cells => cells.map((cell, i) => (i ? cell.padStart(12) : cell.padEnd(32))).join(''))
  .join('\n');

console.log(`\n${table}`);
fs.writeFileSync('bench-results.txt', `${new Date().toISOString()}\n${table}\n`);
process.exit(0);
