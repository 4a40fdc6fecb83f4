import { isRecord } from '../../lib/record'
import {
  readJson,
  readKey,
  removeKey,
  safeLocalStorage,
  safeSessionStorage,
  writeKey,
} from '../../services/storage/browserStorage'
import { hasPreferencesConsent } from '../consent/consentRecord'
import { CONSENT_MAX_AGE_MS } from '../consent/storedRecord'
import { getStorageIdentity } from '../identity/storageIdentity'
import { toolStorageKey } from '../identity/toolStorageKeys'

// What a calculator remembers. Each key belongs to the person who is here at that moment; until that is known, nothing
// is read or written. Saved forms need the person's consent, the copy for this tab doesn't.

export type ToolRecord = Record<string, unknown>

interface ToolStorageEnvelope {
  v: 1
  /** When it was written, in milliseconds. */
  ts: number
  d: ToolRecord
  /** The sign-in at which a guest's form was moved to the account. */
  signin?: string
}

export const GUEST_TOOL_ENTRY_MAX_AGE_MS = 24 * 3_600_000

const toolEntryMaxAge = () =>
  getStorageIdentity().kind === 'user' ? CONSENT_MAX_AGE_MS : GUEST_TOOL_ENTRY_MAX_AGE_MS

/** False for a form that is older than this, and for anything else that is stored. */
export const isEnvelope = (stored: unknown, maxAgeMs: number): stored is ToolStorageEnvelope =>
  isRecord(stored) &&
  stored.v === 1 &&
  typeof stored.ts === 'number' &&
  Date.now() - stored.ts <= maxAgeMs &&
  isRecord(stored.d)

function readToolEnvelope(kind: 'config' | 'shared', tool: string): ToolRecord | null {
  const key = toolStorageKey(kind, tool)
  if (!key || !hasPreferencesConsent()) return null
  const stored = readJson(safeLocalStorage(), key)
  if (stored === undefined) return null
  if (isEnvelope(stored, toolEntryMaxAge())) return stored.d
  removeKey(safeLocalStorage(), key)
  return null
}

function writeToolEnvelope(kind: 'config' | 'shared', tool: string, record: ToolRecord) {
  const key = toolStorageKey(kind, tool)
  if (!key || !hasPreferencesConsent()) return
  const envelope: ToolStorageEnvelope = { v: 1, ts: Date.now(), d: record }
  writeKey(safeLocalStorage(), key, JSON.stringify(envelope))
}

function removeEntry(kind: 'config' | 'shared' | 'autosave', tool: string) {
  const key = toolStorageKey(kind, tool)
  if (key) removeKey(safeLocalStorage(), key)
}

/** The saved form, which is still there after the tab was closed. */
export const readToolConfig = (tool: string) => readToolEnvelope('config', tool)
export const writeToolConfig = (tool: string, record: ToolRecord) => writeToolEnvelope('config', tool, record)
export const clearToolConfig = (tool: string) => removeEntry('config', tool)

/** The figures of the shared profile at the time when the form was saved. */
export const readToolShared = (tool: string) => readToolEnvelope('shared', tool)
export const writeToolShared = (tool: string, record: ToolRecord) => writeToolEnvelope('shared', tool, record)

export function isToolAutosaveOn(tool: string): boolean {
  const key = toolStorageKey('autosave', tool)
  return !key || readKey(safeLocalStorage(), key) !== 'off'
}

export function setToolAutosave(tool: string, on: boolean) {
  const key = toolStorageKey('autosave', tool)
  if (key) writeKey(safeLocalStorage(), key, on ? 'on' : 'off')
}

export function clearToolAutosave(tool: string) {
  removeEntry('autosave', tool)
  removeEntry('shared', tool)
}

/** The form as it currently is in this tab. */
export function readToolSession(tool: string): ToolRecord | null {
  const key = toolStorageKey('session', tool)
  const stored = key && readJson(safeSessionStorage(), key)
  return isRecord(stored) ? stored : null
}

export function writeToolSession(tool: string, record: ToolRecord) {
  const key = toolStorageKey('session', tool)
  if (key) writeKey(safeSessionStorage(), key, JSON.stringify(record))
}

export function clearToolSession(tool: string) {
  const key = toolStorageKey('session', tool)
  if (key) removeKey(safeSessionStorage(), key)
}
