import { availableParallelism } from 'node:os'
import { defineConfig } from 'vitest/config'

export default defineConfig({
  // Some packages name source files that they don't ship, and each would be a line here.
  logLevel: 'error',
  test: {
    // Component tests choose jsdom in their first line: // @vitest-environment jsdom
    environment: 'node',
    // Each file gets fresh globals and modules, but not a process of its own. So jsdom is loaded only once for each
    // process, which saves half of the time.
    pool: 'vmForks',
    // With a single process, the files without a document would share their globals.
    maxWorkers: Math.max(2, availableParallelism() - 1),
    // In such a pool the CommonJS version of the charts can't load its own parts.
    alias: [{ find: /^recharts$/, replacement: 'recharts/es6/index.js' }],
    server: { deps: { inline: [/recharts/] } },
    include: ['client/**/*.test.{ts,tsx}', 'local-backend/**/*.test.ts', 'scripts/**/*.test.ts'],
    // Long enough for a busy machine, since some tests start other programs, and the chart library loads slowly. It loads
    // before the tests of a file. Both stay below the five minutes after which a silent run is ended.
    testTimeout: 60_000,
    hookTimeout: 240_000,
    // On such a machine, chance makes a test fail now and then. `npm test` still prints what went wrong the first time.
    retry: 1,
    setupFiles: ['client/test/setup.ts'],
  },
})
