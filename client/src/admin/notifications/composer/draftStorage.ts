import { STORAGE_KEYS } from '../../../data/storageKeys'
import { isRecord } from '../../../lib/record'
import { readJson, removeKey, safeLocalStorage, writeKey } from '../../../services/storage/browserStorage'
import { type BroadcastDraft, DRAFT_FIELDS, EMPTY_BROADCAST, isBroadcastEmpty } from '../broadcast'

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

export function saveBroadcastDraft(draft: BroadcastDraft) {
  if (isBroadcastEmpty(draft)) clearBroadcastDraft()
  else writeKey(safeLocalStorage(), KEY, JSON.stringify(draft))
}
