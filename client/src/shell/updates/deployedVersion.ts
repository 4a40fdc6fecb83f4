import { APP_VERSION } from '../../data/buildSettings'
import { isVersion, readBundleVersion, VERSION_FEED_PATH } from './versions'

/** The version that the site serves, if this page is of another one. Null too when nobody knows. */
export async function deployedVersion(): Promise<string | null> {
  try {
    const answer = await fetch(VERSION_FEED_PATH, { cache: 'no-store' })
    const { version } = readBundleVersion(answer.ok ? await answer.json() : null)
    return isVersion(version) && version !== APP_VERSION ? version : null
  } catch {
    return null
  }
}
