import { STORAGE_KEYS, type StorageKey } from '../../data/storageKeys'
import { isRecord } from '../../lib/record'
import { type KeyValueStorage, readJson, removeKey } from '../../services/storage/browserStorage'
import { moveKey } from '../../services/storage/moveKey'
import { scopedToolKey } from './toolStorageKeys'

// Plans that people save under a name are on this device only. While their owner is away, they wait under the owner's
// name.

const PLAN_KEYS = [
  { inUse: STORAGE_KEYS.savedFirePlans, tool: 'fire' },
  { inUse: STORAGE_KEYS.savedDrawdownPlans, tool: 'drawdown' },
] as const

export const isPlanKey = (key: StorageKey) => PLAN_KEYS.some(({ inUse }) => inUse === key)

const readList = (storage: KeyValueStorage, key: StorageKey) => {
  const stored = readJson(storage, key)
  return Array.isArray(stored) ? stored.filter(isRecord) : []
}

const savingTime = ({ savedAt }: Record<string, unknown>) => (typeof savedAt === 'number' ? savedAt : 0)

/**
 * Moves plans to another key, beside those that are there, newest first. False when there are none, or when the storage
 * refuses.
 */
export function movePlans(storage: KeyValueStorage, from: StorageKey, to: StorageKey): boolean {
  const moved = readList(storage, from)
  if (moved.length === 0) {
    removeKey(storage, from)
    return false
  }
  const ids = new Set(moved.map(({ id }) => id))
  const others = readList(storage, to).filter(({ id }) => !ids.has(id))
  const plans = [...moved, ...others].sort((a, b) => savingTime(b) - savingTime(a))
  return moveKey(storage, from, to, JSON.stringify(plans))
}

/** Takes the plans out of use; `keyOf` names the place where they are now. `owner` is as `hashUserId` returns it. */
export function putPlansAside(
  storage: KeyValueStorage,
  owner: string,
  keyOf = (inUse: StorageKey): StorageKey => inUse,
) {
  for (const { inUse, tool } of PLAN_KEYS) {
    movePlans(storage, keyOf(inUse), scopedToolKey('plans', tool, owner))
    removeKey(storage, keyOf(inUse))
  }
}

/** Returns whether there were any. Those that a guest has saved meanwhile stay beside them. */
export const bringPlansBack = (storage: KeyValueStorage, owner: string) =>
  PLAN_KEYS.filter(({ inUse, tool }) => movePlans(storage, scopedToolKey('plans', tool, owner), inUse))
    .length > 0
