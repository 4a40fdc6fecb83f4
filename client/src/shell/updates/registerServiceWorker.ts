import { SESSION_KEYS } from '../../data/storageKeys'
import { whenIdle } from '../../lib/whenIdle'
import { readKey, safeSessionStorage, writeKey } from '../../services/storage/browserStorage'
import { isAnyModalOpen } from '../../state/openModals/openModals'

const UPDATE_INTERVAL_MS = 3_600_000
const LOOK_AGAIN_MS = 1000
const IDLE_LIMIT_MS = 10_000

const isTyping = () => document.activeElement?.matches('input, textarea, select, [contenteditable]') ?? false

/** A reload takes what was not saved yet: an open dialog, an import, a field that somebody types in. */
function reloadWhenFree() {
  if (isAnyModalOpen() || isTyping()) {
    setTimeout(reloadWhenFree, LOOK_AGAIN_MS)
    return
  }
  // Once in a tab. Where that can't be noted, never: it could go on for ever.
  if (writeKey(safeSessionStorage(), SESSION_KEYS.workerReloaded, '1')) window.location.reload()
}

/**
 * Keeps the application for times without a network. `hadController` says whether this page came from an earlier
 * worker: then it belongs to an earlier version, and reloads for the new one.
 */
export async function registerServiceWorker(hadController: boolean) {
  const workers = navigator.serviceWorker
  let reloading = false
  workers.addEventListener('controllerchange', () => {
    if (!hadController || reloading || readKey(safeSessionStorage(), SESSION_KEYS.workerReloaded) === '1')
      return
    reloading = true
    reloadWhenFree()
  })
  try {
    const registration = await workers.register('/sw.js')
    const update = () => void registration.update().catch(() => {})
    setInterval(update, UPDATE_INTERVAL_MS)
    document.addEventListener('visibilitychange', () => {
      if (!document.hidden) update()
    })
    const { active } = await workers.ready
    whenIdle(() => active?.postMessage('idle'), IDLE_LIMIT_MS)
  } catch {
    // Without it everything works that needs a network anyway.
  }
}
