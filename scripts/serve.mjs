import { spawn } from 'node:child_process'
import { PROJECT } from './prepare.mjs'

/**
 * Runs the local backend in the foreground; ending this process ends it.
 * @param {string[]} [options]
 */
export function serve(options = []) {
  const child = spawn(process.execPath, ['--import', 'tsx', 'local-backend/main.ts', ...options], {
    cwd: PROJECT,
    stdio: 'inherit',
  })
  for (const signal of /** @type {const} */ (['SIGINT', 'SIGTERM', 'SIGHUP'])) {
    // Ctrl+C reaches the child too; a second signal does no harm.
    process.on(signal, () => child.kill('SIGTERM'))
  }
  child.on('exit', (code) => process.exit(code ?? 0))
}
