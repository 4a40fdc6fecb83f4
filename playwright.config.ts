import { join } from 'node:path'
import { defineConfig } from '@playwright/test'
import { findChromium, QUIET } from './scripts/chromium.mjs'

// `npm test` starts the backend and passes its address here.
const folder = process.env.BROWSER_TEST_FOLDER ?? '.talvo/browser-tests'

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  workers: 4,
  // Long, since the unit tests run at the same time, perhaps on a small machine.
  timeout: 120_000,
  expect: { timeout: 30_000 },
  // On a busy machine, chance makes a test fail now and then. `npm test` still prints what went wrong the first time.
  retries: 1,
  // Otherwise a forgotten test.only would skip all other tests, and the run would pass.
  forbidOnly: Boolean(process.env.BROWSER_TEST_URL),
  outputDir: join(folder, 'results'),
  reporter: [
    [process.stdout.isTTY ? 'line' : 'dot'],
    ['json', { outputFile: join(folder, 'browser.json') }],
    // Only `npm test` listens to this reporter.
    ['./scripts/progress.mjs'],
  ],
  use: {
    baseURL: process.env.BROWSER_TEST_URL ?? 'http://127.0.0.1:4100',
    // A service worker would answer requests before a test's planned answers could.
    serviceWorkers: 'block',
    launchOptions: { executablePath: findChromium() ?? undefined, args: QUIET },
  },
})
