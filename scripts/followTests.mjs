// Runs the test runners and shows their progress: on a busy machine a run can take half an hour.
import { run } from './processes.mjs'
import { describeEnd, describeProgress } from './reports.mjs'

/** @typedef {import('./progress.mjs').Progress} Progress */

/** A runner that hangs is ended and counts as failed, so that there is always an answer. A slow one may go on. */
const LIMITS = { quietMinutes: 5, limitMinutes: 60 }
const isScreen = process.stdout.isTTY
/** A log gets a new line now and then; on a screen, one line is updated. */
const SHOWN_EVERY_MS = isScreen ? 1000 : 60_000

/** @type {Map<string, Progress>} */
const running = new Map()

const clearLine = () => isScreen && process.stdout.write('\r\x1b[K')

/** @param {string} text */
export function say(text) {
  clearLine()
  console.log(text)
}

function showProgress() {
  const line = [...running].map(([name, progress]) => describeProgress(name, progress)).join('; ')
  if (!line) return
  if (!isScreen) return console.log(line)
  clearLine()
  process.stdout.write(line.slice(0, process.stdout.columns - 1))
}

/**
 * A runner tells how far it is if `progress.mjs` is among its reporters.
 * @param {string} name @param {string[]} command @param {NodeJS.ProcessEnv} env
 * @returns {Promise<{ code: number, output: string }>}
 */
export async function runTests(name, command, env) {
  /** @type {Progress} */
  let progress = { done: 0, total: 0, running: [], failed: [] }
  running.set(name, progress)
  const onMessage = (/** @type {Progress} */ message) => {
    progress = message
    running.set(name, message)
  }
  const timer = setInterval(showProgress, SHOWN_EVERY_MS)
  const { code, output, ended } = await run(command, { env, onMessage, ...LIMITS })
  clearInterval(timer)
  running.delete(name)
  clearLine()
  return { code, output: ended ? `${output}\n${describeEnd(name, ended, progress)}` : output }
}
