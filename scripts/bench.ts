// What a change costs: start, size and lists, beside an empty app of the same kind.
import { execSync } from 'node:child_process';
import fs from 'node:fs';
import { startLocalServices } from '../local/main';
import { findBundle } from './android/phone';
import { startOnAndroid } from './bench/android';
import { tickWorkAreas } from './bench/campaigns';
import { openChannels } from './bench/chat';
import { openInsights } from './bench/insights';
import { delayAnswers, fiveOpen, scrollLeads, signedInWith, timeToScreen } from './bench/leads';
import { medians, megabytes, PHONE, slowPage, timeToText } from './bench/measure';
import { tickFilter } from './bench/opportunities';
import { timeToParse } from './bench/parse';
import { openAlbums } from './bench/photos';
import { visitProfile } from './bench/profile';
import { launchBrowser } from './browser.mjs';
import { APP_PORT, needPorts, stop } from './ports';
import { serveFolder } from './staticServer';

const EMPTY_PORT = 8083;
const OUT = 'dist/bench';

await needPorts([APP_PORT, EMPTY_PORT]);

/**
 * The command runs inside the project's folder, so the path of Expo and the output folder are made
 * absolute from the root; the empty app thus uses the same Expo as the app. A failed export makes
 * execSync throw, which ends the run, and its errors still reach the terminal.
 */
function bundle(project: string, platform: 'web' | 'android', folder: string, flags = '') {
  const root = process.cwd();
  execSync(
    `${root}/node_modules/.bin/expo export -p ${platform} ${flags} --output-dir ${root}/${OUT}/${folder}`,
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
// The app is exported for Android a second time as plain JavaScript, for startOnAndroid to run.
// The bytecode export above serves only for the size, through its .hbc files.
bundle('.', 'android', 'app-android-script', '--no-bytecode');

const services = await startLocalServices().catch(stop);
await serveFolder(`${OUT}/app-web`, APP_PORT);
await serveFolder(`${OUT}/empty-web`, EMPTY_PORT);
const browser = await launchBrowser();

/**
 * A new context for each start means no cache, storage or session is left from the start before.
 */
async function coldStart(port: number, text: string) {
  const context = await browser.newContext(PHONE);
  const time = await timeToText(await slowPage(context), `http://localhost:${port}`, text);
  await context.close();
  return time;
}

console.log('Measuring…');
/**
 * The medians come back in the order of the functions, which the destructuring here and below
 * relies on.
 */
const [firstScreen, emptyScreen] = await medians(
  () => coldStart(APP_PORT, 'For tradespeople'),
  () => coldStart(EMPTY_PORT, 'First screen'),
);
/**
 * Job 0 is the newest lead in both accounts, so the same text marks the first row whether there
 * are 10 leads or 1,000.
 */
const few = await signedInWith(browser, 10);
const many = await signedInWith(browser, 1000);
const [mainNavigation, fewRows, manyRows] = await medians(
  () => timeToScreen(few, 'Insights'),
  () => timeToScreen(few, 'Job 0'),
  () => timeToScreen(many, 'Job 0'),
);
/**
 * fiveOpen leaves jobs 10 to 14 open in both firms, so they differ only in how many finished jobs
 * they have: 15 against 595. Job 10 is the newest open one.
 */
const youngFirm = await signedInWith(browser, 20, fiveOpen);
const oldFirm = await signedInWith(browser, 600, fiveOpen);
// The delay is added after signing in, so it slows only the measured starts. With 100 ms on each
// answer, further requests made one after another for the longer past would show in the ratio.
for (const firm of [youngFirm, oldFirm]) await delayAnswers(firm, 100);
const [shortPast, longPast] = await medians(
  () => timeToScreen(youngFirm, 'Job 10'),
  () => timeToScreen(oldFirm, 'Job 10'),
);
const scrolling = await scrollLeads(many, 1000);
const album = await openAlbums(browser, 12, 500);
const [tickDistrict, tickRegion] = await tickWorkAreas(browser);
const [shortChat, longChat] = await openChannels(browser, 25, 1000);
const filterTick = await tickFilter(browser, 500);
const profile = await visitProfile(browser);
const screensWithInsights = await openInsights(browser);
const android = await startOnAndroid(findBundle(`${OUT}/app-android-script`));

interface Row {
  what: string;
  app?: number;
  /** The yardstick: the empty app, unless `what` names another. */
  empty?: number;
  unit: string;
  /** The most that the figure may be; with a yardstick, the most that the ratio may be. */
  target?: number;
}

/**
 * The order here is the order of the printed table. Parsing and bundle sizes are measured while
 * this list is built; the other figures are ready by now.
 */
const rows: Row[] = [
  { what: 'First screen', app: firstScreen, empty: emptyScreen, unit: 'ms', target: 1.8 },
  { what: 'Stored session to main navigation', app: mainNavigation, unit: 'ms' },
  {
    what: 'Android: requests in line to the rows',
    app: android.requestsInLine,
    unit: '',
    target: 3,
  },
  {
    what: 'The same after an hour',
    app: android.requestsAfterAnHour,
    unit: '',
    target: 4,
  },
  { what: 'Android: modules run to the rows', app: android.modulesRun, unit: '', target: 1600 },
  {
    what: 'First rows: 1,000 against 10 leads',
    app: manyRows,
    empty: fewRows,
    unit: 'ms',
    target: 1.2,
  },
  {
    what: 'First of 5 open jobs: 600, 20 leads',
    app: longPast,
    empty: shortPast,
    unit: 'ms',
    target: 1.3,
  },
  { what: 'Scrolling: usual frame', app: scrolling.usualFrame, unit: 'ms', target: 17 },
  { what: 'Scrolling: dropped frames', app: scrolling.droppedPercent, unit: '%' },
  { what: 'Scrolling: frames with rows missing', app: scrolling.blankPercent, unit: '%' },
  { what: 'Memory with 1,000 leads loaded', app: scrolling.megabytes, unit: 'MB' },
  {
    what: 'Chat: 1,000 against 25 messages',
    app: longChat,
    empty: shortChat,
    unit: 'ms',
    target: 1.2,
  },
  { what: 'Opportunities: a tick with 500 jobs', app: filterTick, unit: 'ms', target: 100 },
  { what: 'Work areas: ticking a district', app: tickDistrict, unit: 'ms', target: 100 },
  { what: 'Work areas: "Select all"', app: tickRegion, unit: 'ms', target: 100 },
  {
    what: 'Editor scripts loaded before it shows',
    app: profile.earlyEditorScripts,
    unit: '',
    target: 0,
  },
  { what: 'Insights: other screens that run', app: screensWithInsights, unit: '', target: 0 },
  {
    what: 'Cropper: renders in a drag and pinch',
    app: profile.cropperRenders,
    unit: '',
    target: 0,
  },
  {
    what: 'Album: 500 against 12 photos',
    app: album.manyRows,
    empty: album.fewRows,
    unit: 'ms',
    target: 1.6,
  },
  { what: 'Album: pictures asked for, of 500', app: album.picturesAskedFor, unit: '' },
  { what: 'Album: usual frame', app: album.usualFrame, unit: 'ms', target: 17 },
  { what: 'Album: dropped frames', app: album.droppedPercent, unit: '%' },
  { what: 'Parsing 10 leads', app: timeToParse(10), unit: 'ms', target: 2 },
  { what: 'Parsing 1,000 leads', app: timeToParse(1000), unit: 'ms', target: 100 },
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

/**
 * Two decimals are kept only for values below 10 that have a unit: 1.234 ms becomes "1.23 ms",
 * 16.7 ms becomes "17 ms", and a bare count of 3 stays "3". A missing value leaves its cell blank.
 */
const number = (value: number | undefined, unit: string) =>
  value === undefined ? '' : `${value.toFixed(value < 10 && unit ? 2 : 0)} ${unit}`;
/**
 * Gives the last two cells of a row. With a yardstick the ratio is judged: 900 ms against 600 ms
 * is 1.5, which meets a target of 1.8. Without one the figure itself is judged, so 0 meets a
 * target of 0. The limit is inclusive, and a missing figure counts as missed.
 */
function verdict({ app, empty, unit, target }: Row) {
  if (target === undefined) return ['', ''];
  const figure = app !== undefined && empty ? app / empty : app;
  const isMet = figure !== undefined && figure <= target;
  return [`≤ ${target} ${empty ? '×' : unit}`, isMet ? 'met' : 'MISSED'];
}

/**
 * The first column is 38 characters wide and the others 12. Padding never shortens, so a longer
 * label would push its row out of line.
 */
const table = [
  ['', 'App', 'Against', 'Ratio', 'Target', ''],
  ...rows.map(row => [
    row.what,
    number(row.app, row.unit),
    number(row.empty, row.unit),
    row.app && row.empty ? (row.app / row.empty).toFixed(2) : '',
    ...verdict(row),
  ]),
]
  .map(cells => cells.map((cell, i) => (i ? cell.padStart(12) : cell.padEnd(38))).join(''))
  .join('\n');

console.log(`\n${table}`);
fs.writeFileSync('bench-results.txt', `${new Date().toISOString()}\n${table}\n`);
// The two static servers are not closed above, and a listening server would keep Node running. The
// code is 0 even when targets are missed, so a caller has to read the table.
process.exit(0);
