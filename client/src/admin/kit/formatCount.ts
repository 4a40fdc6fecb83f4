import { formatNumber, MISSING } from '../../lib/format'
import type { Language } from '../../lib/language'

/** A dash for a count that the backend has left out: a zero would be a claim. */
export const formatCount = (count: number | undefined, language: Language) =>
  count === undefined ? MISSING : formatNumber(count, language)
