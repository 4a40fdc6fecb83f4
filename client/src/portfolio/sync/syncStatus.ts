import { formatDate, formatTime, formatWeekday } from '../../lib/format'
import type { Language } from '../../lib/language'
import type { SyncState, SyncStatus } from '../../state/portfolio/sync/cloudSync'
import { TEXTS } from './texts'

export type SyncDisplayState = 'off' | 'offline' | 'blocked' | SyncStatus

interface Circumstances extends Pick<SyncState, 'syncEnabled' | 'syncStatus'> {
  /** Until when the portfolio on the screen can't be sent. */
  blockedUntil: number | null
  isOffline: boolean
}

export function syncDisplayState(
  { syncEnabled, syncStatus, blockedUntil, isOffline }: Circumstances,
  nowMs = Date.now(),
): SyncDisplayState {
  if (!syncEnabled) return 'off'
  // Without a connection, nothing can be done about other problems.
  if (isOffline) return 'offline'
  return blockedUntil !== null && blockedUntil > nowMs ? 'blocked' : syncStatus
}

/** A block lasts a whole day: without its date, the time would be taken for one of today. */
export function formatRetryTime(atMs: number, language: Language, nowMs = Date.now()) {
  const time = formatTime(atMs, language)
  const isToday = formatDate(atMs, language) === formatDate(nowMs, language)
  return isToday ? time : TEXTS[language].timeOnDay(time, formatWeekday(atMs, language))
}

const PROBLEM_TITLES = { offline: 'offlineTitle', blocked: 'blockedTitle', error: 'errorTitle' } as const

const isProblem = (state: SyncDisplayState): state is keyof typeof PROBLEM_TITLES =>
  Object.hasOwn(PROBLEM_TITLES, state)

export const syncProblemTitle = (state: SyncDisplayState, language: Language) =>
  isProblem(state) ? TEXTS[language][PROBLEM_TITLES[state]] : null

/** The button's accessible name. */
export function syncStatusLabel(state: SyncDisplayState, language: Language, retryTime?: string) {
  const text = TEXTS[language]
  const retry = state === 'blocked' && retryTime ? [text.retriesAt(retryTime)] : []
  return [text[state], ...retry, text.openSettings].join(' ')
}

export function syncStateColor(state: SyncDisplayState): string {
  if (state === 'off') return 'var(--text-secondary)'
  if (isProblem(state)) return 'var(--color-warning)'
  return state === 'synced' ? 'var(--color-success)' : 'var(--accent-blue)'
}

interface Times {
  retryTime: string
  /** When the last sync was; empty before the first one. */
  syncedTime: string
}

/** What the button's hint says. */
export function syncHint(state: SyncDisplayState, language: Language, { retryTime, syncedTime }: Times) {
  const text = TEXTS[language]
  if (state === 'blocked') return text.hintBlocked(retryTime)
  if (state === 'synced') return text.hintSynced(syncedTime)
  return {
    off: text.hintOff,
    offline: text.hintOffline,
    error: text.hintError,
    syncing: text.hintSyncing,
    idle: text.hintIdle,
  }[state]
}

/** What the sheet says about a problem, and what helps. */
export function syncProblemDetail(state: SyncDisplayState, language: Language, retryTime: string) {
  const text = TEXTS[language]
  if (state === 'offline') return text.offlineDetail
  return state === 'blocked' ? text.blockedDetail(retryTime) : text.errorDetail
}
