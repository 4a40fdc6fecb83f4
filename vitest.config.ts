import { defineConfig } from 'vitest/config'

export default defineConfig({
  test: {
    // Component tests choose jsdom in their first line: // @vitest-environment jsdom
    environment: 'node',
    include: ['client/**/*.test.{ts,tsx}', 'local-backend/**/*.test.ts', 'scripts/**/*.test.ts'],
    // For a busy machine: some tests start programs of their own.
    testTimeout: 60_000,
    setupFiles: ['client/test/setup.ts'],
  },
})
