import { useEffect, useLayoutEffect, useState } from 'react'
import { STORAGE_KEYS } from '../../data/storageKeys'
import { isRecord } from '../../lib/record'
import { readJson, safeLocalStorage, writeKey } from '../../services/storage/browserStorage'
import { useCookieConsentOptional } from '../../state/consent/cookieConsentContext'

export const SIDEBAR_INTRO_MS = 1800

interface SidebarPrefs {
  /** Whether the sidebar stays open, beside the page instead of above it. */
  locked: boolean
  /** On the first visit, the sidebar is open for a moment. True once that has happened. */
  hasSeenIntro: boolean
}

const NEW_HERE: SidebarPrefs = { locked: false, hasSeenIntro: false }

function readSidebarPrefs(): SidebarPrefs {
  const stored = readJson(safeLocalStorage(), STORAGE_KEYS.sidebarPrefs)
  if (!isRecord(stored)) return NEW_HERE
  return { locked: stored.locked === true, hasSeenIntro: stored.hasSeenIntro === true }
}

/** `isCovered`: the start screen still covers the sidebar. */
export function useSidebarPrefs(isCovered: boolean) {
  const [prefs, setPrefs] = useState(readSidebarPrefs)
  const { locked, hasSeenIntro } = prefs

  // Without consent, the preferences last until the page is closed. If the person agrees later, they are stored from
  // then on.
  const mayRemember = useCookieConsentOptional()?.record?.choice.preferences === true
  useEffect(() => {
    if (!mayRemember || prefs === NEW_HERE) return
    writeKey(safeLocalStorage(), STORAGE_KEYS.sidebarPrefs, JSON.stringify(prefs))
  }, [mayRemember, prefs])

  useEffect(() => {
    if (hasSeenIntro || isCovered) return
    const timer = setTimeout(() => setPrefs((now) => ({ ...now, hasSeenIntro: true })), SIDEBAR_INTRO_MS)
    return () => clearTimeout(timer)
  }, [hasSeenIntro, isCovered])

  useLayoutEffect(() => {
    document.body.classList.toggle('sidebar-locked', locked)
    // The page has another width now, so charts and other elements must measure again.
    window.dispatchEvent(new Event('resize'))
    return () => document.body.classList.remove('sidebar-locked')
  }, [locked])

  return {
    locked,
    isIntroduced: !hasSeenIntro,
    toggleLock: () => setPrefs((now) => ({ ...now, locked: !now.locked })),
  }
}
