import { launch } from './processes.mjs'

/** Runs the local backend until it ends or is ended. @param {string[]} [options] */
export function serve(options = []) {
  const backend = launch(['--import', 'tsx', 'local-backend/main.ts', ...options])
  backend.once('exit', (code) => {
    process.exitCode = code ?? 1
  })
}
