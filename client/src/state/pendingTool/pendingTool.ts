import { APP_PATH } from '../../data/paths'
import { SESSION_KEYS } from '../../data/storageKeys'
import { type AnyToolKey, isToolKey } from '../../data/toolKeys'
import { readKey, removeKey, safeSessionStorage, writeKey } from '../../services/storage/browserStorage'

// The calculator that a visitor chose before signing up. It is stored during the sign-up, and removed when the tab is
// closed.

const KEY = SESSION_KEYS.pendingTool

/** What the first call of `consumePendingTool` returned, for later calls on the same page; undefined until then. */
let consumed: AnyToolKey | null | undefined

export function setPendingTool(key: string) {
  consumed = undefined
  writeKey(safeSessionStorage(), KEY, key)
}

export function peekPendingTool(): AnyToolKey | null {
  const stored = readKey(safeSessionStorage(), KEY)
  return isToolKey(stored) ? stored : null
}

export function clearPendingTool() {
  consumed = undefined
  removeKey(safeSessionStorage(), KEY)
}

export function consumePendingTool(): AnyToolKey | null {
  if (consumed === undefined) {
    consumed = peekPendingTool()
    if (consumed) removeKey(safeSessionStorage(), KEY)
  }
  return consumed
}

/**
 * The address to which a person goes after signing in on the first page. Every call on one page gives the same answer.
 */
export function addressInApp() {
  const tool = consumePendingTool()
  return tool ? `${APP_PATH}?tool=${tool}` : APP_PATH
}
