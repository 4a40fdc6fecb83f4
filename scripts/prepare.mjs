// Everything that must exist before the project's own code can run, so this uses only Node's own modules.
import { readFileSync } from 'node:fs'
import { resolve } from 'node:path'
import { PROJECT, run } from './processes.mjs'
import { readSettings, SettingError } from './settings.mjs'

const DISK_FULL = 'The disk is full: free some space and start again.'

/** An error that the person can correct: only its message is shown. */
export class UserError extends Error {}

/** What to show for an error: a sentence where a person can mend it, and the whole of it where we must. */
export function explain(/** @type {unknown} */ error) {
  if (error instanceof UserError || error instanceof SettingError) return error.message
  if (!(error instanceof Error)) return String(error)
  const { code, path } = /** @type {NodeJS.ErrnoException} */ (error)
  if (code === 'ENOSPC') return DISK_FULL
  if (path && ['EACCES', 'EPERM', 'EROFS'].includes(code ?? ''))
    return `${path} can't be written: allow it, or choose another folder.`
  return error.stack ?? error.message
}

/** Runs a command of package.json. @param {() => Promise<void>} work */
export async function command(work) {
  try {
    await work()
  } catch (error) {
    console.error(explain(error))
    process.exitCode = 1
  }
}

/** @param {string} what @param {string} output @returns {never} */
export function failWith(what, output) {
  if (/ENOSPC|no space left/i.test(output)) throw new UserError(DISK_FULL)
  throw new UserError(`${what}:\n${output.trim()}`)
}

/** Compares npm's own list of installed packages with the lock file. Packages for other systems are left out. */
function isInstalled() {
  const packagesOf = (/** @type {string} */ file) =>
    JSON.parse(readFileSync(resolve(PROJECT, file), 'utf8')).packages
  try {
    const installed = packagesOf('node_modules/.package-lock.json')
    return Object.entries(packagesOf('package-lock.json')).every(
      ([path, { version, optional, devOptional }]) =>
        path === '' ||
        installed[path]?.version === version ||
        (!installed[path] && (optional || devOptional)),
    )
  } catch {
    return false
  }
}

async function installPackages() {
  if (isInstalled()) return
  console.log('Installing packages: about half a minute, and only when their list has changed …')
  // With NODE_ENV=production in the shell, npm would skip the packages for the build and the tests.
  const install = ['ci', '--include=dev', '--no-audit', '--no-fund', '--loglevel=error']
  // By default, npm would only report a missing network after more than a minute.
  install.push('--fetch-retry-mintimeout=1000', '--fetch-retry-maxtimeout=5000')
  const npm = process.env.npm_execpath
  const { code, output } = await (npm ? run([npm, ...install]) : run(install, { program: 'npm' }))
  if (code !== 0) {
    if (/ENOTFOUND|EAI_AGAIN|ECONNREFUSED|ECONNRESET|ETIMEDOUT|ENETUNREACH|EHOSTUNREACH/.test(output)) {
      throw new UserError('The packages could not be fetched: connect to the internet for the first start.')
    }
    failWith('The packages could not be installed', output)
  }
}

/** Checks the settings and installs missing packages, or throws an error that says what to do. */
export async function prepare() {
  const [, , argument] = process.argv
  if (argument) {
    throw new UserError(
      `"${argument}" can't be used: settings come from the environment, and the README lists them.`,
    )
  }
  const settings = readSettings()
  await installPackages()
  return settings
}
