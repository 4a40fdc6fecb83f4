// Reads every setting from the environment, in one place.
import { readFileSync } from 'node:fs'
import { isAbsolute, relative, resolve, sep } from 'node:path'

const project = resolve(import.meta.dirname, '..')

const KNOWN = {
  TALVO_PORT: 'the port on this machine (4100)',
  TALVO_DATA_DIR: 'the folder of the local backend (.talvo/data)',
  TALVO_BUILD_DIR: 'the folder of the built client (.talvo/build)',
  TALVO_GUEST_QUOTES: '"off" refuses prices to guests',
  TALVO_TEST_CONTROLS: '"1" lets tests steer the local backend',
  TALVO_KIT: '"1" builds the developers\' page /kit too',
  TALVO_BUNDLE_SIGNING_KEY: 'the private key (PEM) that signs the bundle for phones',
  TALVO_PUBLIC_ORIGIN_TRIALS: 'tokens for what browsers offer on trial',
}

/** A setting that can't be used. Only its message is shown. */
export class SettingError extends Error {}

/** The settings that are written into the client's build. Their names are read from the client's own module. */
function publicSettings() {
  const source = readFileSync(resolve(project, 'client/src/data/buildSettings.ts'), 'utf8')
  return [...source.matchAll(/\bsetting\(\s*'(\w+)'/g)].map(([, name]) => `TALVO_PUBLIC_${name}`)
}

/** @param {string} folder @param {string} path */
function holds(folder, path) {
  const way = relative(folder, path)
  return way !== '..' && !way.startsWith(`..${sep}`) && !isAbsolute(way)
}

/** @param {NodeJS.ProcessEnv} environment */
export function readSettings(environment = process.env) {
  for (const name of Object.keys(environment)) {
    if (!name.startsWith('TALVO_') || name in KNOWN) continue
    const isPublic = name.startsWith('TALVO_PUBLIC_')
    const known = isPublic ? publicSettings() : Object.keys(KNOWN)
    if (!known.includes(name)) {
      throw new SettingError(`Unknown setting ${name}: use one of ${known.join(', ')}.`)
    }
  }
  // An empty setting counts as missing: as a folder, it would mean the project itself.
  const port = Number(environment.TALVO_PORT || 4100)
  if (!Number.isInteger(port) || port < 0 || port > 65535) {
    throw new SettingError(
      `TALVO_PORT is "${environment.TALVO_PORT}": give a whole number from 1 to 65535, or 0 for any free one.`,
    )
  }
  const dataFolder = resolve(project, environment.TALVO_DATA_DIR || '.talvo/data')
  const buildFolder = resolve(project, environment.TALVO_BUILD_DIR || '.talvo/build')
  // A build first empties its folder.
  if (holds(buildFolder, dataFolder) || holds(buildFolder, project)) {
    throw new SettingError(
      `TALVO_BUILD_DIR is ${buildFolder}, which holds other files: give the built client a folder of its own.`,
    )
  }
  return {
    port,
    dataFolder,
    buildFolder,
    guestQuotes: environment.TALVO_GUEST_QUOTES !== 'off',
    testControls: environment.TALVO_TEST_CONTROLS === '1',
    withKit: environment.TALVO_KIT === '1',
  }
}
