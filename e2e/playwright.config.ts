import { defineConfig } from '@playwright/test';
import { findBrowser } from '../scripts/browser.mjs';

const phone = { width: 390, height: 844 };

export default defineConfig({
  testDir: '.',
  outputDir: '../test-results',
  fullyParallel: true,
  forbidOnly: !!process.env.CI,
  workers: '75%',
  timeout: 60_000,
  expect: { timeout: 15_000 },
  reporter: [['list', { printSteps: false }]],
  use: {
    viewport: phone,
    locale: 'en-GB',
    timezoneId: 'Europe/London',
    launchOptions: await findBrowser(),
    // Recording traces slows every journey: ask for them with `--trace on`.
    screenshot: 'only-on-failure',
  },
  webServer: process.env.BWK_RUNNING_EDITION
    ? undefined
    : {
        command: 'npx tsx scripts/serve.ts',
        cwd: '..',
        url: 'http://localhost:8082',
        reuseExistingServer: false,
        stdout: 'ignore',
      },
});
