import { run } from './processes.mjs'

/** @type {Record<string, string[]>} */
const CHECKS = {
  types: ['node_modules/typescript/bin/tsc', '--noEmit'],
  lint: ['node_modules/oxlint/bin/oxlint', '--type-aware', '--quiet'],
  format: ['node_modules/@biomejs/biome/bin/biome', 'format', '--reporter=summary'],
  rooms: ['scripts/rooms.mjs'],
  styles: ['scripts/styles.mjs'],
  'French spaces': ['scripts/frenchSpaces.mjs'],
}

/** Runs all checks at the same time. Returns the output of those that failed. */
export async function runChecks() {
  const results = await Promise.all(
    Object.entries(CHECKS).map(async ([name, command]) => ({ name, ...(await run(command)) })),
  )
  const failed = results.filter(({ code }) => code !== 0)
  return { passed: results.length - failed.length, failed }
}
