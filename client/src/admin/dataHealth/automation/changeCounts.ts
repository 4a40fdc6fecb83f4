import type { BundleResultWire } from '../../../data/wire/admin/dataSources'

/** "· +2 / ~1 / -0", if the backend has counted and anything has changed. */
export function changeCounts({ addedCount, changedCount = 0, removedCount = 0 }: BundleResultWire): string {
  if (typeof addedCount !== 'number' || (!addedCount && !changedCount && !removedCount)) return ''
  return `\u00a0· +${addedCount} / ~${changedCount} / -${removedCount}`
}
