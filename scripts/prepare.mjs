// What must be there before anything of the project can run. Only Node's own modules are used here.
import { spawn } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import { resolve } from 'node:path'
import { readSettings, SettingError } from './settings.mjs'

export const PROJECT = resolve(import.meta.dirname, '..')
const STAMP = resolve(PROJECT, 'node_modules/.talvo-installed')

/** @param {string} sentence @returns {never} */
export function stop(sentence) {
  console.error(sentence)
  process.exit(1)
}

/**
 * Runs a program of the project's own and gathers what it prints.
 * @param {string[]} command
 * @param {{ env?: NodeJS.ProcessEnv, program?: string }} [options]
 * @returns {Promise<{ code: number, output: string }>}
 */
export function run(command, { env = process.env, program = process.execPath } = {}) {
  return new Promise((settle) => {
    const child = spawn(program, command, { cwd: PROJECT, env, stdio: ['ignore', 'pipe', 'pipe'] })
    let output = ''
    const gather = (/** @type {Buffer} */ chunk) => {
      output += chunk
    }
    child.stdout.on('data', gather)
    child.stderr.on('data', gather)
    child.on('error', (error) => settle({ code: 1, output: `${output}${error.message}` }))
    child.on('close', (code) => settle({ code: code ?? 1, output }))
  })
}

function requireNode() {
  const [major = 0, minor = 0] = process.versions.node.split('.').map(Number)
  if (major < 20 || (major === 20 && minor < 19)) {
    stop(`Talvo needs Node 20.19 or newer, and this is ${process.versions.node}: install a newer Node.`)
  }
}

async function installPackages() {
  const wanted = createHash('sha256')
    .update(readFileSync(resolve(PROJECT, 'package-lock.json')))
    .digest('hex')
  if (existsSync(STAMP) && readFileSync(STAMP, 'utf8') === wanted) return
  console.log('Installing packages (only after the lock file changed; about half a minute) …')
  const npm = process.env.npm_execpath
  const arguments_ = ['ci', '--no-audit', '--no-fund', '--loglevel=error']
  const { code, output } = npm
    ? await run([npm, ...arguments_])
    : await run(arguments_, { program: process.platform === 'win32' ? 'npm.cmd' : 'npm' })
  if (code !== 0) {
    if (/ENOSPC/.test(output)) stop('The disk is full: free some space and start again.')
    if (/ENOTFOUND|EAI_AGAIN|ECONNREFUSED|ECONNRESET|ETIMEDOUT|ENETUNREACH|network/i.test(output)) {
      stop('The packages could not be fetched: connect to the internet for the first start.')
    }
    stop(`The packages could not be installed:\n${output}`)
  }
  writeFileSync(STAMP, wanted)
}

/** Node, settings and packages are as they must be; otherwise one sentence says what to do. */
export async function prepare() {
  requireNode()
  try {
    const settings = readSettings()
    await installPackages()
    return settings
  } catch (error) {
    if (error instanceof SettingError) stop(error.message)
    if (/** @type {NodeJS.ErrnoException} */ (error).code === 'ENOSPC') {
      stop('The disk is full: free some space and start again.')
    }
    throw error
  }
}
