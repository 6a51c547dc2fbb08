import fs from 'node:fs';
import { skip, step, summarise } from './steps';

fs.rmSync('dist', { recursive: true, force: true });

const exportWeb = (edition: string, folder: string) =>
  step(
    `Bundle: ${edition} edition for a browser`,
    `npx expo export -p web --output-dir dist/${folder}`,
    { EXPO_PUBLIC_EDITION: edition },
  );

async function unitTests() {
  await step('Unit and component tests', 'npx jest --ci --maxWorkers=50%');
}

async function android() {
  const bundled = await step(
    'Bundle: Android',
    'npx expo export -p android --output-dir dist/android',
  );
  await step('Android project', 'npx tsx scripts/android/checkProject.ts');
  if (bundled) await step('Android start-up', 'npx tsx scripts/android/boot.ts');
  else skip('Android start-up');
}

async function journeys() {
  const bundled =
    (await exportWeb('android', 'android-in-browser')) && (await exportWeb('web', 'web'));
  if (bundled) await step('Journeys', 'npx playwright test -c e2e');
  else skip('Journeys');
}

await Promise.all([
  step('Types', 'npx tsc --noEmit'),
  step('Lint and format', 'npx biome ci --reporter=summary'),
  unitTests(),
  journeys().then(android),
]);

process.exit(summarise() ? 0 : 1);
