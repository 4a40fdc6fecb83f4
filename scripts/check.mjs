import './nodeVersion.mjs'
import { runChecks } from './checks.mjs'
import { command, prepare } from './prepare.mjs'

await command(async () => {
  await prepare()
  const { failed } = await runChecks()
  for (const { name, output } of failed) console.error(`\n${name}:\n${output.trim()}`)
  if (failed.length === 0) console.log('Types, lint, format, rooms, styles and French spaces are in order.')
  process.exitCode = failed.length > 0 ? 1 : 0
})
