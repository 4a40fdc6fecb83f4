import { SESSION_KEYS } from '../../data/storageKeys'
import { whenIdle } from '../../lib/whenIdle'
import { readKey, safeSessionStorage, writeKey } from '../../services/storage/browserStorage'
import { isAnyModalOpen } from '../../state/openModals/openModals'
import { deployedVersion } from './deployedVersion'

const UPDATE_INTERVAL_MS = 3_600_000
const LOOK_AGAIN_MS = 1000
const IDLE_LIMIT_MS = 10_000

const isTyping = () => document.activeElement?.matches('input, textarea, select, [contenteditable]') ?? false

/** Whether something was typed since the page was opened. Nobody can tell whether all of it is saved. */
let isTypedIn = false
window.addEventListener(
  'input',
  () => {
    isTypedIn = true
  },
  { capture: true, once: true },
)

/**
 * A reload would lose what isn't saved: an open dialog, an import, or what was typed. A page in which something was typed
 * stays as it is: `VersionSentinel` offers the new version there.
 */
function reloadWhenFree() {
  if (isTypedIn) return
  if (isAnyModalOpen() || isTyping()) {
    setTimeout(reloadWhenFree, LOOK_AGAIN_MS)
    return
  }
  // Only once in each tab. If this can't be stored, the page isn't reloaded at all, since it could reload for ever.
  if (writeKey(safeSessionStorage(), SESSION_KEYS.workerReloaded, '1')) window.location.reload()
}

/**
 * Stores the application so that it works without a network. `hadController` says whether a service worker had already
 * loaded this page. If a new worker then takes over, the page may be of an older version, and is reloaded. A page that
 * was opened after the release is of the new version already.
 */
export async function registerServiceWorker(hadController: boolean) {
  const workers = navigator.serviceWorker
  let reloading = false
  const reloadIfOlder = async () => {
    if ((await deployedVersion()) === null || reloading) return
    reloading = true
    reloadWhenFree()
  }
  // Each worker fetches the files of its own version.
  const letFetch = () => whenIdle(() => workers.controller?.postMessage('idle'), IDLE_LIMIT_MS)
  workers.addEventListener('controllerchange', () => {
    letFetch()
    if (!hadController || readKey(safeSessionStorage(), SESSION_KEYS.workerReloaded) === '1') return
    void reloadIfOlder()
  })
  try {
    const registration = await workers.register('/sw.js')
    const update = () => void registration.update().catch(() => {})
    setInterval(update, UPDATE_INTERVAL_MS)
    document.addEventListener('visibilitychange', () => {
      if (!document.hidden) update()
    })
    if (hadController) letFetch()
  } catch {
    // Without the worker, only offline use doesn't work.
  }
}
