import { isRecord } from '../../lib/record'

/** The build writes this file, which names the version that the site serves. */
export const VERSION_FEED_PATH = '/bundle-version.json'

/** Three or four numbers with dots between them. */
const VERSION_PATTERN = /^\d+(\.\d+){2,3}$/

export const isVersion = (value: unknown): value is string =>
  typeof value === 'string' && VERSION_PATTERN.test(value)

/** The version that the site serves, with the checksum and the signature for verifying a download. */
export interface BundleVersion {
  /** Can be any text, so it must be checked before use. */
  version: string
  sha256?: unknown
  signature?: unknown
}

export const readBundleVersion = (body: unknown): BundleVersion =>
  isRecord(body) ? { ...body, version: String(body.version) } : { version: 'undefined' }

/** Whether a version is newer than another one. A version that can't be read never is. */
export function isNewerVersion(version: unknown, than: unknown): boolean {
  if (!isVersion(version) || !isVersion(than)) return false
  const [one, other] = [version, than].map((text) => text.split('.').map(Number)) as [number[], number[]]
  const difference = [0, 1, 2, 3].map((i) => (one[i] ?? 0) - (other[i] ?? 0)).find((part) => part !== 0)
  return (difference ?? 0) > 0
}
