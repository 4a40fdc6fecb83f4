// Starts other programs for the commands. When a command ends, for whatever reason, they end too.
import { spawn } from 'node:child_process'
import { resolve } from 'node:path'

export const PROJECT = resolve(import.meta.dirname, '..')

const KILL_AFTER_MS = 5000
/** The exit code that shells use for Ctrl+C. */
const INTERRUPTED = 130

/** @typedef {import('node:child_process').ChildProcess} ChildProcess */

/** @type {Set<ChildProcess>} */
const running = new Set()
/** Those that lead a process group: a test that loops for ever outlives its runner, but not the group's end. */
/** @type {WeakSet<ChildProcess>} */
const leaders = new WeakSet()
let ending = false

/** @param {ChildProcess} child @param {NodeJS.Signals} signal */
function send(child, signal) {
  if (!child.pid) return
  try {
    process.kill(leaders.has(child) ? -child.pid : child.pid, signal)
  } catch {
    // The process has already ended.
  }
}

export function end(/** @type {ChildProcess} */ child) {
  send(child, 'SIGTERM')
  setTimeout(() => running.has(child) && send(child, 'SIGKILL'), KILL_AFTER_MS).unref()
}

function endAll() {
  // With npm, Ctrl+C arrives twice: once from the terminal and once from npm.
  if (ending) return
  ending = true
  if (running.size === 0) process.exit(INTERRUPTED)
  running.forEach(end)
}

for (const signal of /** @type {const} */ (['SIGINT', 'SIGTERM', 'SIGHUP'])) process.on(signal, endAll)
process.on('exit', () => running.forEach(end))

// If npm is ended by its process id, it only ends the shell between itself and this process, and this one gets no
// signal. So it checks whether its parent is still there.
if (process.env.npm_lifecycle_event) {
  const parent = process.ppid
  setInterval(() => process.ppid !== parent && endAll(), 500).unref()
}

/**
 * Starts a program in the project's folder: Node with a script, unless another one is named.
 * @param {string[]} command
 * @param {import('node:child_process').SpawnOptions & { program?: string }} [options]
 */
export function launch(command, { program = process.execPath, ...options } = {}) {
  const child = spawn(program, command, { cwd: PROJECT, stdio: 'inherit', ...options })
  running.add(child)
  if (options.detached) leaders.add(child)
  child.once('close', () => {
    running.delete(child)
    // Exits at once: otherwise the code that waited for this process would start the next one.
    if (ending && running.size === 0) process.exit(INTERRUPTED)
  })
  return child
}

/**
 * Runs a program to its end and gathers what it prints. One that says nothing for too long, or never ends, is ended:
 * `ended` tells which. With `onMessage`, the program can report how far it is.
 * @param {string[]} command
 * @param {{
 *   env?: NodeJS.ProcessEnv, program?: string, quietMinutes?: number, limitMinutes?: number,
 *   onMessage?: (message: any) => void,
 * }} [options]
 * @returns {Promise<{ code: number, output: string, ended: string | null }>}
 */
export function run(command, { quietMinutes, limitMinutes, onMessage, ...options } = {}) {
  return new Promise((settle) => {
    const child = launch(command, {
      ...options,
      stdio: ['ignore', 'pipe', 'pipe', ...(onMessage ? /** @type {const} */ (['ipc']) : [])],
      // Windows has no process groups, and would open a new window.
      detached: process.platform !== 'win32',
    })
    let output = ''
    /** @type {string | null} */
    let ended = null
    /** @param {number | undefined} minutes @param {string} why */
    const endIn = (minutes, why) =>
      minutes === undefined
        ? undefined
        : setTimeout(() => {
            ended ??= why
            end(child)
          }, minutes * 60_000)
    const limit = endIn(limitMinutes, `after ${limitMinutes} minutes in all`)
    const quiet = endIn(quietMinutes, `after ${quietMinutes} minutes in which nothing was heard of it`)
    const gather = (/** @type {string} */ text) => {
      output += text
      quiet?.refresh()
    }
    child.stdout?.setEncoding('utf8').on('data', gather)
    child.stderr?.setEncoding('utf8').on('data', gather)
    child.on('error', (error) => gather(error.message))
    child.on('message', (message) => {
      quiet?.refresh()
      onMessage?.(message)
    })
    child.on('close', (code) => {
      clearTimeout(limit)
      clearTimeout(quiet)
      if (!ending) settle({ code: code ?? 1, output, ended })
    })
  })
}
