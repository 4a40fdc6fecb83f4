import { useEffect, useEffectEvent, useState } from 'react'
import { STORAGE_KEYS } from '../../data/storageKeys'
import { isNativeRuntime } from '../../services/hosts/platform'
import { readKey, safeLocalStorage } from '../../services/storage/browserStorage'
import { useAuth } from '../../state/auth/authContext'
import { useCookieConsent } from '../../state/consent/cookieConsentContext'
import { returnToContent } from '../../ui/overlay/focus'

interface Situation {
  onboardingCompleted: boolean | undefined
  dismissedOnThisDevice: boolean
  hasOpenTool: boolean
}

/** For a new person, who hasn't come for one calculator. */
export const shouldShowOnboarding = (situation: Situation) =>
  situation.onboardingCompleted === false && !situation.dismissedOnThisDevice && !situation.hasOpenTool

const isDoneHere = () => readKey(safeLocalStorage(), STORAGE_KEYS.onboardingDone) === '1'

/** Who has closed it on this page: it doesn't come back, also when the backend didn't hear of it. */
let closedBy: string | undefined

/** Whether the first steps are on the screen. */
export function useOnboarding(hasOpenTool: boolean) {
  const { user, profile, refreshProfile } = useAuth()
  const { hasChoice } = useCookieConsent()
  const [isOpen, setIsOpen] = useState(false)

  // In an application that is installed, the question about personal data comes first.
  const isFree = !isNativeRuntime() || hasChoice
  const isNew = shouldShowOnboarding({
    onboardingCompleted: profile?.onboarding_completed,
    dismissedOnThisDevice: isDoneHere(),
    hasOpenTool,
  })
  if (isNew && isFree && !isOpen && user?.id !== closedBy) setIsOpen(true)

  const close = () => {
    closedBy = user?.id
    setIsOpen(false)
  }
  // Who confirms their address has two tabs: the first answers count, a second set would replace them.
  const look = useEffectEvent(async () => {
    if (isDoneHere() || (await refreshProfile())?.onboarding_completed) setIsOpen(false)
  })
  useEffect(() => {
    if (!isOpen) return
    const follow = () => void look()
    window.addEventListener('focus', follow)
    return () => {
      window.removeEventListener('focus', follow)
      returnToContent()
    }
  }, [isOpen])

  return { isOpen, close }
}
