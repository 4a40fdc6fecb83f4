// Every setting of a run, read in one place from the environment.
import { resolve } from 'node:path'

const project = resolve(import.meta.dirname, '..')

const KNOWN = {
  TALVO_PORT: 'the port on this machine (4100)',
  TALVO_DATA_DIR: 'the folder of the local backend (.talvo/data)',
  TALVO_BUILD_DIR: 'the folder of the built client (.talvo/build)',
  TALVO_GUEST_QUOTES: '"off" refuses prices to guests',
  TALVO_TEST_CONTROLS: '"1" lets tests steer the local backend',
  TALVO_KIT: '"1" builds the developers\' page /kit too',
}

/** A setting that cannot be used: its message is the one sentence to show. */
export class SettingError extends Error {}

/** @param {NodeJS.ProcessEnv} environment */
export function readSettings(environment = process.env) {
  for (const name of Object.keys(environment)) {
    if (name.startsWith('TALVO_') && !name.startsWith('TALVO_PUBLIC_') && !(name in KNOWN)) {
      throw new SettingError(`Unknown setting ${name}: use one of ${Object.keys(KNOWN).join(', ')}.`)
    }
  }
  const port = Number(environment.TALVO_PORT ?? 4100)
  if (!Number.isInteger(port) || port < 0 || port > 65535) {
    throw new SettingError(
      `TALVO_PORT is "${environment.TALVO_PORT}": give a whole number from 1 to 65535, or 0 for any free one.`,
    )
  }
  return {
    port,
    dataFolder: resolve(project, environment.TALVO_DATA_DIR ?? '.talvo/data'),
    buildFolder: resolve(project, environment.TALVO_BUILD_DIR ?? '.talvo/build'),
    guestQuotes: environment.TALVO_GUEST_QUOTES !== 'off',
    testControls: environment.TALVO_TEST_CONTROLS === '1',
    withKit: environment.TALVO_KIT === '1',
  }
}
