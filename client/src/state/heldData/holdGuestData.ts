// A session that ends without the person's asking: what their account stored on this device is put aside, so that
// it neither stays in view of whoever comes next nor is lost.
import { STORAGE_KEYS, type StorageKey } from '../../data/storageKeys'
import { type KeyValueStorage, readKey, removeKey, writeKey } from '../../services/storage/browserStorage'
import { moveKey } from '../../services/storage/moveKey'
import { HELD_ON_REVOKE_KEYS } from '../identity/keyRegistry'
import { mendCollection } from '../portfolio/storedCollection'
import { isEmptyGuestValue } from './emptyValue'
import {
  discardHeldData,
  HOLD_REASON_PRIORITY,
  type HeldDataManifest,
  type HoldReason,
  heldKey,
  readHeldManifest,
  writeHeldManifest,
} from './manifest'

export interface HoldRequest {
  /** `hashUserId` of the person. */
  user: string
  reason: HoldReason
  now: number
}

export interface HoldResult {
  /** False when the storage refused: everything is then where it was. */
  ok: boolean
  held: StorageKey[]
  skipped: { key: StorageKey; why: 'already-held' | 'absent' | 'empty' }[]
}

/** The held portfolios with the live ones beside them; of one that stands in both, the live one is the later. */
function joinedCollections(heldText: string, liveText: string): string | null {
  try {
    const [held, live] = [heldText, liveText].map((text) => mendCollection(JSON.parse(text)))
    if (!held || !live) return null
    const liveIds = new Set(live.portfolios.map(({ id }) => id))
    const others = held.portfolios.filter(({ id }) => !liveIds.has(id))
    return JSON.stringify({ ...held, portfolios: [...others, ...live.portfolios] })
  } catch {
    return null
  }
}

/**
 * Puts the live text of a key aside. `undo` brings both keys back to where they were; null when the storage refused.
 */
function hold(
  storage: KeyValueStorage,
  key: StorageKey,
  live: string,
  heldBefore: string | null,
): (() => void) | null {
  if (heldBefore === null) {
    return moveKey(storage, key, heldKey(key)) ? () => void moveKey(storage, heldKey(key), key) : null
  }
  const joined = joinedCollections(heldBefore, live)
  if (joined === null || !writeKey(storage, heldKey(key), joined)) return null
  removeKey(storage, key)
  return () => {
    writeKey(storage, heldKey(key), heldBefore)
    writeKey(storage, key, live)
  }
}

export function holdGuestData(storage: KeyValueStorage, { user, reason, now }: HoldRequest): HoldResult {
  let manifest = readHeldManifest(storage)
  if (manifest && manifest.user !== user) {
    discardHeldData(storage)
    manifest = null
  }
  const held: StorageKey[] = []
  const skipped: HoldResult['skipped'] = []
  const undo: (() => void)[] = []

  for (const key of HELD_ON_REVOKE_KEYS) {
    const heldBefore = readKey(storage, heldKey(key))
    const live = readKey(storage, key)
    // A copy that could not be restored meets portfolios that were made since: both are the person's.
    const joins = heldBefore !== null && key === STORAGE_KEYS.portfolios && manifest?.left?.includes(key)
    if (heldBefore !== null && !joins) skipped.push({ key, why: 'already-held' })
    else if (live === null) skipped.push({ key, why: 'absent' })
    else if (isEmptyGuestValue(key, live)) skipped.push({ key, why: 'empty' })
    else {
      const back = hold(storage, key, live, heldBefore)
      if (!back) {
        for (const putBack of undo.reverse()) putBack()
        return { ok: false, held: [], skipped }
      }
      undo.push(back)
      held.push(key)
    }
  }
  noteHold(storage, manifest, { version: 1, user, at: now, reason, keys: held })
  return { ok: true, held, skipped }
}

/** An earlier hold of the same person keeps its time, and the stronger of the two reasons. */
function noteHold(storage: KeyValueStorage, earlier: HeldDataManifest | null, hold: HeldDataManifest) {
  if (!earlier) {
    writeHeldManifest(storage, hold)
    return
  }
  const isStronger = HOLD_REASON_PRIORITY[hold.reason] >= HOLD_REASON_PRIORITY[earlier.reason]
  const reason = isStronger ? hold.reason : earlier.reason
  if (hold.keys.length === 0 && reason === earlier.reason && !earlier.left) return
  // What a restore had left over is held like the rest again: signing out clears everything that is live.
  const { left: _restored, ...rest } = earlier
  writeHeldManifest(storage, { ...rest, reason, keys: [...new Set([...earlier.keys, ...hold.keys])] })
}
