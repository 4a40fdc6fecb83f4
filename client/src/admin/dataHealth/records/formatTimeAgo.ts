import { MISSING } from '../../../lib/format'
import type { Language } from '../../../lib/language'

const MINUTE_MS = 60_000

/** "5 min ago", and after a month the date. */
export function formatTimeAgo(
  time: string | null | undefined,
  language: Language,
  nowMs = Date.now(),
): string {
  const isFrench = language === 'fr'
  if (!time) return isFrench ? 'jamais' : 'never'
  const timeMs = Date.parse(time)
  if (Number.isNaN(timeMs)) return MISSING
  const minutes = Math.floor((nowMs - timeMs) / MINUTE_MS)
  if (minutes < 1) return isFrench ? 'à l’instant' : 'just now'
  if (minutes < 60) return isFrench ? `il y a ${minutes} min` : `${minutes} min ago`
  const hours = Math.floor(minutes / 60)
  if (hours < 24) return isFrench ? `il y a ${hours} h` : `${hours}h ago`
  const days = Math.floor(hours / 24)
  if (days < 30) return isFrench ? `il y a ${days} j` : `${days}d ago`
  return new Date(timeMs).toISOString().slice(0, 10)
}
