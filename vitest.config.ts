import { defineConfig } from 'vitest/config'

export default defineConfig({
  test: {
    // Component tests choose jsdom in their first line: // @vitest-environment jsdom
    environment: 'node',
    include: ['client/**/*.test.{ts,tsx}', 'local-backend/**/*.test.ts', 'scripts/**/*.test.ts'],
    // Long enough for a busy machine, since some tests start other programs.
    testTimeout: 60_000,
    setupFiles: ['client/test/setup.ts'],
  },
})
