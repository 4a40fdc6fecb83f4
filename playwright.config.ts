import { join } from 'node:path'
import { defineConfig } from '@playwright/test'
import { findChromium, QUIET } from './scripts/chromium.mjs'

// `npm test` starts the backend and hands its address over.
const folder = process.env.BROWSER_TEST_FOLDER ?? '.talvo/browser-tests'

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  workers: 4,
  // The unit tests run at the same time, perhaps on a small machine.
  timeout: 60_000,
  expect: { timeout: 15_000 },
  // A test.only left behind would pass for all of them.
  forbidOnly: Boolean(process.env.BROWSER_TEST_URL),
  outputDir: join(folder, 'results'),
  reporter: [
    [process.stdout.isTTY ? 'line' : 'dot'],
    ['json', { outputFile: join(folder, 'browser.json') }],
    // Heard by `npm test` alone.
    ['./scripts/progress.mjs'],
  ],
  use: {
    baseURL: process.env.BROWSER_TEST_URL ?? 'http://127.0.0.1:4100',
    // Answers that a test plans would pass a service worker by.
    serviceWorkers: 'block',
    launchOptions: { executablePath: findChromium() ?? undefined, args: QUIET },
  },
})
