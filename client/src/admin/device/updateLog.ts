import { STORAGE_KEYS } from '../../data/storageKeys'
import type { Bilingual } from '../../lib/bilingual'
import { isRecord } from '../../lib/record'
import { readJson, readKey, safeLocalStorage } from '../../services/storage/browserStorage'

/** An entry of the log that the phone app's updater writes. */
export interface UpdateLogEntry {
  ts: string
  msg: string
}

export interface UpdateState {
  label: Bilingual
  color: string
}

const OK = '#34d399'

export const isErrorEntry = ({ msg }: UpdateLogEntry) => msg.startsWith('ERROR')

export const isPhoneBundle = () => readKey(safeLocalStorage(), STORAGE_KEYS.updatePlatform) === 'native'

/** The oldest entry first. Missing parts are empty. */
export function readUpdateLog(): UpdateLogEntry[] {
  const log = readJson(safeLocalStorage(), STORAGE_KEYS.updateLog)
  const text = (value: unknown) => (typeof value === 'string' ? value : '')
  return (Array.isArray(log) ? log : [])
    .map((entry: unknown) => (isRecord(entry) ? entry : {}))
    .map(({ ts, msg }) => ({ ts: text(ts), msg: text(msg) }))
}

/** The state according to the last entry. An update that waits for the next launch still counts as being checked. */
export function updateState(isPhone: boolean, log: readonly UpdateLogEntry[]): UpdateState {
  if (!isPhone) return { label: { en: 'Web', fr: 'Web' }, color: 'var(--text-secondary)' }
  const last = log.at(-1)
  if (last && isErrorEntry(last)) return { label: { en: 'Error', fr: 'Erreur' }, color: 'var(--accent-pink)' }
  if (last?.msg.includes('Up to date')) return { label: { en: 'OK', fr: 'OK' }, color: OK }
  if (last?.msg.includes('Set OK')) return { label: { en: 'Ready', fr: 'Prêt' }, color: OK }
  return { label: { en: 'Checking', fr: 'Vérification' }, color: '#f59e0b' }
}
