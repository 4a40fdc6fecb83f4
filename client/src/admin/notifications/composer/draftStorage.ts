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

/** What was written and never sent; null without any. */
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

/** `sendKey` is that of a sending without an answer so far: it lasts until another text is kept. */
export function saveBroadcastDraft(draft: BroadcastDraft, sendKey?: string) {
  if (isBroadcastEmpty(draft)) clearBroadcastDraft()
  else writeKey(safeLocalStorage(), KEY, JSON.stringify({ ...draft, sendKey }))
}

/** Under which key exactly this text may have gone out already. */
export function readSendKey(draft: BroadcastDraft): string | null {
  const stored = readJson(safeLocalStorage(), KEY)
  const kept = readBroadcastDraft()
  if (!isRecord(stored) || !kept || !isSameBroadcast(kept, draft)) return null
  return typeof stored.sendKey === 'string' ? stored.sendKey : null
}
