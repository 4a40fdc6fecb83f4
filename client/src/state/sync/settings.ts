// Settings that a person gets on all their devices: the look of the application, and the columns of holdings.
import { STORAGE_KEYS, type StorageKey } from '../../data/storageKeys'
import type { ColumnsWire, PreferencesWire, SyncFlagsWire } from '../../data/wire/sync'
import { isWithin } from '../../lib/isWithin'
import { isRecord } from '../../lib/record'
import { apiFetch } from '../../services/backend/apiFetch'
import type { ApiResult } from '../../services/backend/apiResult'
import { readJson, readKey, safeLocalStorage, writeKey } from '../../services/storage/browserStorage'
import { sendWindowEvent } from '../../services/windowEvents'
import { currentSessionId } from '../session/session'
import { LOOK_INTERVAL_MS, requestLimit, type SyncedData } from './channel'
import { inOneTab } from './oneTab'
import { noteSyncSwitch } from './switches'

/** The keys are the names in requests. Null is a setting that was never chosen. */
type Settings = Record<string, unknown>

/** Settings that are read and sent in one request. */
interface Group {
  path: '/sync/preferences' | '/sync/columns'
  kind: 'preferences' | 'columns'
  /** The field in the answer that says whether these settings are synced. */
  switchField: string
  pulledAtKey: StorageKey
  /** Reads the settings of this device. */
  read: () => Settings
  /** Applies the settings that were chosen on another device. */
  restore: (chosen: Settings) => void
}

const SHOWN_INTERVAL_MS = 30_000

const stored = (key: StorageKey) => readKey(safeLocalStorage(), key)
const store = (key: StorageKey, text: string) => void writeKey(safeLocalStorage(), key, text)

const PREFERENCES: Group = {
  path: '/sync/preferences',
  kind: 'preferences',
  switchField: 'prefs_sync_enabled' satisfies keyof SyncFlagsWire,
  pulledAtKey: STORAGE_KEYS.prefsPulledAt,
  read: () =>
    ({
      theme: stored(STORAGE_KEYS.theme) ?? 'light',
      language: stored(STORAGE_KEYS.language) ?? 'en',
      font: stored(STORAGE_KEYS.font) ?? 'inter',
      colorblind_cues: stored(STORAGE_KEYS.colorblindCues) !== 'false',
    }) satisfies PreferencesWire,
  restore({ theme, language, font, colorblind_cues }) {
    if (theme !== undefined) sendWindowEvent('talvo-restore-theme', theme)
    if (language !== undefined) sendWindowEvent('talvo-restore-language', language)
    if (font !== undefined) sendWindowEvent('talvo-restore-font', font)
    if (colorblind_cues !== undefined) sendWindowEvent('talvo-restore-colorblind', colorblind_cues)
  },
}

const COLUMN_KEYS = {
  column_preset: STORAGE_KEYS.columnPreset,
  column_visibility: STORAGE_KEYS.columnVisibility,
  column_order: STORAGE_KEYS.columnOrder,
} as const satisfies Partial<Record<keyof ColumnsWire, StorageKey>>

const COLUMNS: Group = {
  path: '/sync/columns',
  kind: 'columns',
  switchField: 'columns_sync_enabled' satisfies keyof SyncFlagsWire,
  pulledAtKey: STORAGE_KEYS.columnsPulledAt,
  read: () => ({
    column_preset: stored(COLUMN_KEYS.column_preset),
    column_visibility: readJson(safeLocalStorage(), COLUMN_KEYS.column_visibility) ?? null,
    column_order: readJson(safeLocalStorage(), COLUMN_KEYS.column_order) ?? null,
  }),
  restore(chosen) {
    // Stores them for when the table of holdings isn't on the screen.
    for (const [name, key] of Object.entries(COLUMN_KEYS)) {
      const value = chosen[name]
      if (value !== undefined) store(key, typeof value === 'string' ? value : JSON.stringify(value))
    }
    sendWindowEvent('talvo-restore-columns', chosen)
  },
}

const GROUPS = [PREFERENCES, COLUMNS]

/** Settings as a text that doesn't depend on the order of the fields, for comparing them. */
const asText = (value: unknown) =>
  JSON.stringify(value, (_name, part: unknown) =>
    isRecord(part) ? Object.fromEntries(Object.entries(part).sort(([a], [b]) => (a < b ? -1 : 1))) : part,
  )

/**
 * The settings that device and account last had in common: they show which side has changed since. Empty before the
 * first sync.
 */
function readAgreed({ path }: Group): Settings {
  const all = readJson(safeLocalStorage(), STORAGE_KEYS.agreedSettings)
  const agreed = isRecord(all) ? all[path] : undefined
  return isRecord(agreed) ? agreed : {}
}

function writeAgreed({ path }: Group, agreed: Settings) {
  const all = readJson(safeLocalStorage(), STORAGE_KEYS.agreedSettings)
  store(STORAGE_KEYS.agreedSettings, JSON.stringify({ ...(isRecord(all) && all), [path]: agreed }))
}

const isChosenSince = (mine: unknown, agreed: unknown) =>
  mine !== null && agreed !== undefined && asText(mine) !== asText(agreed)

function hasChanged(group: Group) {
  const agreed = readAgreed(group)
  return Object.entries(group.read()).some(([name, value]) => isChosenSince(value, agreed[name]))
}

async function send(group: Group, settings: Settings, forSession: string | undefined) {
  const json = Object.fromEntries(Object.entries(settings).filter(([, value]) => value !== null))
  if (Object.keys(json).length === 0) return
  const request = { method: 'POST', json, silent: true, forSession, signal: requestLimit() }
  const sent = await apiFetch(group.path, request)
  if (sent.ok && forSession === currentSessionId()) writeAgreed(group, settings)
}

async function bringTogether(group: Group, forSession: string | undefined) {
  const answer = await apiFetch(group.path, { silent: true, forSession, signal: requestLimit() })
  if (!answer.ok || forSession !== currentSessionId()) return
  const reply = isRecord(answer.data) ? answer.data : {}
  store(group.pulledAtKey, String(Date.now()))
  const isOn = reply[group.switchField] !== false
  noteSyncSwitch(group.kind, isOn)
  if (!isOn) return

  const [mine, agreed] = [group.read(), readAgreed(group)]
  const differing = Object.keys(mine).filter((name) => asText(mine[name]) !== asText(reply[name] ?? null))
  const chosenElsewhere = differing.filter(
    (name) => (reply[name] ?? null) !== null && !isChosenSince(mine[name], agreed[name]),
  )
  const restored = Object.fromEntries(chosenElsewhere.map((name) => [name, reply[name]]))
  if (chosenElsewhere.length > 0) group.restore(restored)

  const joined = { ...mine, ...restored }
  const news = differing.filter((name) => !(name in restored) && mine[name] !== null)
  const known = Object.entries(joined).filter(([name]) => !news.includes(name))
  writeAgreed(group, { ...agreed, ...Object.fromEntries(known) })
  if (news.length > 0) await send(group, joined, forSession)
}

async function bringAllTogether(wanted: Group[]) {
  const forSession = currentSessionId()
  if (wanted.length === 0 || forSession === undefined) return
  await inOneTab('settings', () => Promise.all(wanted.map((group) => bringTogether(group, forSession))))
}

const isPulledWithin =
  (ms: number) =>
  ({ pulledAtKey }: Group) =>
    isWithin(ms, Number(stored(pulledAtKey)))

export const settingsSync: SyncedData = {
  async sync(reason) {
    const isFresh = GROUPS.every(isPulledWithin(LOOK_INTERVAL_MS))
    await bringAllTogether(
      reason === 'change' ? GROUPS.filter(hasChanged) : isFresh && reason === 'look' ? [] : GROUPS,
    )
  },
}

/** For the screen that shows the switches, which should be at most half a minute out of date. */
export function refreshSettings() {
  const isFresh = isPulledWithin(SHOWN_INTERVAL_MS)
  return bringAllTogether(GROUPS.filter((group) => !isFresh(group)))
}

/**
 * Switches the sync on or off on all of the person's devices. When it is switched on, the others take over this
 * device's settings.
 */
export async function switchSettingsSync(kind: Group['kind'], on: boolean): Promise<ApiResult> {
  const group = kind === 'preferences' ? PREFERENCES : COLUMNS
  const forSession = currentSessionId()
  return inOneTab('settings', async () => {
    const answer = await apiFetch('/sync/preferences/flags', {
      method: 'POST',
      json: { [group.switchField]: on } satisfies SyncFlagsWire,
      errorContext: 'cloud_sync',
      forSession,
      signal: requestLimit(),
    })
    if (!answer.ok || forSession !== currentSessionId()) return answer
    noteSyncSwitch(kind, on)
    if (on) await send(group, group.read(), forSession)
    return answer
  })
}
