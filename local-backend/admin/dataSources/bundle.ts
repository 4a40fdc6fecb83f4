import { strFromU8, unzipSync, type Unzipped } from 'fflate'
import type { BundleResultWire, BundleUploadWire } from '../../../client/src/data/wire/admin/dataSources'
import { isRecord } from '../../../client/src/lib/record'
import { Refusal } from '../../refusal'
import { summarize } from './compare'
import { missingOn } from './readPage'
import { approvedOf, ENTRY_WAITS, isEntryWaiting, type Snapshots } from './snapshots'

export const MAX_BUNDLE_BYTES = 12 * 1024 * 1024
/** A small file can unfold into one that fills the memory. */
const MAX_UNPACKED_BYTES = 60 * 1024 * 1024
const MAX_FILES = 100

const unreadable = (message: string) => new Refusal(400, 'INVALID_INPUT', message, { stage: 'unzip' })

function unzip(bytes: Uint8Array): Unzipped {
  let files = 0
  let size = 0
  try {
    return unzipSync(bytes, {
      filter(file) {
        files++
        size += Math.max(file.originalSize, file.size)
        if (files > MAX_FILES || size > MAX_UNPACKED_BYTES) throw unreadable('The bundle is too large.')
        return true
      },
    })
  } catch (error) {
    throw error instanceof Refusal ? error : unreadable('This is no ZIP file that can be read.')
  }
}

interface Listed {
  key: string
  file: string
  error: string | null
}

const textOr = <T>(value: unknown, otherwise: T) => (typeof value === 'string' ? value : otherwise)

function readManifest(files: Unzipped) {
  const file = files['manifest.json']
  let manifest: unknown = null
  try {
    manifest = file && JSON.parse(new TextDecoder().decode(file))
  } catch {
    // The next check reports it.
  }
  if (!isRecord(manifest) || !Array.isArray(manifest.sources)) {
    throw unreadable('The fetch script’s list of pages is missing: choose the ZIP file that it has made.')
  }
  const listed = manifest.sources.filter(isRecord).map(
    ({ key, file: name, error }): Listed => ({
      key: textOr(key, ''),
      file: textOr(name, ''),
      error: textOr(error, null),
    }),
  )
  const about = ['generatedBy', 'generatedFor', 'serverVersion'].map((name) => [
    name,
    textOr(manifest[name], undefined),
  ])
  return { listed, about: Object.fromEntries(about) as BundleUploadWire['manifest'] }
}

/** Compares each page with the application's figures, then with those that were approved. */
function takePage(
  snapshots: Snapshots,
  { key, file, error }: Listed,
  files: Unzipped,
  by: string,
): BundleResultWire {
  const failed = (stage: string, reason: string) => {
    snapshots.fail(key, by, reason)
    return { key, ok: false, stage, error: reason }
  }
  if (error !== null) return failed('fetch', error)
  // The bundle's file names are only used as keys, never as paths on this machine.
  const page = Object.hasOwn(files, file) ? files[file] : undefined
  if (!page) return failed('unzip', 'Its page is missing in the bundle.')
  const { source, record } = snapshots.find(key)
  const html = strFromU8(page)
  const missing = missingOn(html, source.own)
  const approved = approvedOf(record)?.figures
  const figures =
    missing.length === 0 ? source.own : approved && missingOn(html, approved).length === 0 ? approved : null
  if (!figures) {
    return failed(
      'read',
      `No longer on the page: ${missing.join(', ')}. Look them up and enter them by hand.`,
    )
  }
  if (isEntryWaiting(source, record)) return { key, ok: false, stage: 'compare', error: ENTRY_WAITS }
  const diff = snapshots.add(key, figures, by)
  const { addedCount, changedCount, removedCount } = diff.summary
  return { key, ok: true, diffSummary: summarize(diff), addedCount, changedCount, removedCount }
}

/** Takes the pages that the fetch script has brought; if a source is named, only that one. */
export function takeBundle(snapshots: Snapshots, bytes: Uint8Array, by: string, onlyKey?: string) {
  const files = unzip(bytes)
  const { listed, about } = readManifest(files)
  const known = new Set(
    snapshots
      .list()
      .filter(({ key, localFetch }) => localFetch && (onlyKey === undefined || key === onlyKey))
      .map(({ key }) => key),
  )
  const wanted = listed.filter(({ key }) => known.delete(key))
  if (wanted.length === 0) throw unreadable('The bundle holds no page of a source that it could be for.')
  const results = wanted.map((page) => takePage(snapshots, page, files, by))
  const ok = results.filter((result) => result.ok).length
  return {
    processed: results.length,
    ok,
    failed: results.length - ok,
    manifest: about,
    results,
  } satisfies BundleUploadWire
}
