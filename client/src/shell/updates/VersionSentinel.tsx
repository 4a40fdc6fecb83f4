import { useEffect } from 'react'
import { SESSION_KEYS } from '../../data/storageKeys'
import { isPhoneApp } from '../../services/hosts/platform'
import { readKey, safeSessionStorage, writeKey } from '../../services/storage/browserStorage'
import { storedLanguage } from '../../services/storage/storedLanguage'
import { isAnyModalOpen } from '../../state/openModals/openModals'
import { dismissToast, toast } from '../../state/toasts/toasts'
import { deployedVersion } from './deployedVersion'

const VERSION_CHECK_INTERVAL_MS = 15 * 60_000

const UPDATE_PROMPT_TEXTS = {
  en: { message: 'A new version is ready — reload to get it', action: 'Reload' },
  fr: { message: 'Une nouvelle version est prête — rechargez la page', action: 'Recharger' },
}

/** Offers each new version once in each tab, at a moment when it doesn't disturb. Returns a function that stops it. */
function watchForVersions(): () => void {
  let stopped = false
  let pending: string | null = null
  let shownToast: number | null = null

  function offer(version: string) {
    if (readKey(safeSessionStorage(), SESSION_KEYS.updatePromptedFor) === version) return
    if (document.hidden || isAnyModalOpen()) {
      pending = version
      return
    }
    pending = null
    writeKey(safeSessionStorage(), SESSION_KEYS.updatePromptedFor, version)
    if (shownToast !== null) dismissToast(shownToast)
    const { message, action } = UPDATE_PROMPT_TEXTS[storedLanguage()]
    const retry = () => window.location.reload()
    shownToast = toast.info(message, { durationMs: 0, retry, actionLabel: action })
  }

  async function check() {
    const version = await deployedVersion()
    if (version && !stopped) offer(version)
  }

  const onReturn = () => {
    if (document.hidden) return
    if (pending && !isAnyModalOpen()) offer(pending)
    else void check()
  }
  const onPageShow = (event: PageTransitionEvent) => {
    if (event.persisted) onReturn()
  }
  const onNewWorker = () => void check()

  const timer = setInterval(() => void check(), VERSION_CHECK_INTERVAL_MS)
  document.addEventListener('visibilitychange', onReturn)
  window.addEventListener('pageshow', onPageShow)
  navigator.serviceWorker?.addEventListener('controllerchange', onNewWorker)
  void check()
  return () => {
    stopped = true
    clearInterval(timer)
    document.removeEventListener('visibilitychange', onReturn)
    window.removeEventListener('pageshow', onPageShow)
    navigator.serviceWorker?.removeEventListener('controllerchange', onNewWorker)
  }
}

/** The phone app gets new versions through `bundleUpdater.ts`. */
export function VersionSentinel() {
  useEffect(() => (isPhoneApp() ? undefined : watchForVersions()), [])
  return null
}
