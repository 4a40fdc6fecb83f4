import { STORAGE_KEYS } from '../../../data/storageKeys'
import { isRecord } from '../../../lib/record'
import { readJson, removeKey, safeLocalStorage, writeKey } from '../../../services/storage/browserStorage'
import {
  type BroadcastDraft,
  DRAFT_FIELDS,
  EMPTY_BROADCAST,
  isBroadcastEmpty,
  isSameBroadcast,
} from '../broadcast'

const KEY = STORAGE_KEYS.broadcastDraft

/** The text that was written but never sent; null if there is none. */
export function readBroadcastDraft(): BroadcastDraft | null {
  const stored = readJson(safeLocalStorage(), KEY)
  if (!isRecord(stored)) return null
  const draft = { ...EMPTY_BROADCAST }
  for (const field of DRAFT_FIELDS) {
    const text = stored[field]
    if (typeof text === 'string') draft[field] = text
  }
  return isBroadcastEmpty(draft) ? null : draft
}

export const clearBroadcastDraft = () => void removeKey(safeLocalStorage(), KEY)

/** `sendKey` belongs to a message that was sent but not answered yet. It is kept until another text is saved. */
export function saveBroadcastDraft(draft: BroadcastDraft, sendKey?: string) {
  if (isBroadcastEmpty(draft)) clearBroadcastDraft()
  else writeKey(safeLocalStorage(), KEY, JSON.stringify({ ...draft, sendKey }))
}

/** The key with which exactly this text may already have been sent. */
export function readSendKey(draft: BroadcastDraft): string | null {
  const stored = readJson(safeLocalStorage(), KEY)
  const kept = readBroadcastDraft()
  if (!isRecord(stored) || !kept || !isSameBroadcast(kept, draft)) return null
  return typeof stored.sendKey === 'string' ? stored.sendKey : null
}
