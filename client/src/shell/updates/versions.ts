import { isRecord } from '../../lib/record'

/** Written by the build; says what the site serves. */
export const VERSION_FEED_PATH = '/bundle-version.json'

/** Three or four groups of digits. */
const VERSION_PATTERN = /^\d+(\.\d+){2,3}$/

export const isVersion = (value: unknown): value is string =>
  typeof value === 'string' && VERSION_PATTERN.test(value)

/** What the site serves, and what proves that a download is that. */
export interface BundleVersion {
  /** Any text: whoever uses it checks it. */
  version: string
  sha256?: unknown
  signature?: unknown
}

export const readBundleVersion = (body: unknown): BundleVersion =>
  isRecord(body) ? { ...body, version: String(body.version) } : { version: 'undefined' }

/** Strictly newer; a version that can't be read is never newer. */
export function isNewerVersion(version: unknown, than: unknown): boolean {
  if (!isVersion(version) || !isVersion(than)) return false
  const [one, other] = [version, than].map((text) => text.split('.').map(Number)) as [number[], number[]]
  const difference = [0, 1, 2, 3].map((i) => (one[i] ?? 0) - (other[i] ?? 0)).find((part) => part !== 0)
  return (difference ?? 0) > 0
}
