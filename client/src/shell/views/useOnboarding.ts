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

/** Only for new people who didn't come for a certain calculator. */
export const shouldShowOnboarding = (situation: Situation) =>
  situation.onboardingCompleted === false && !situation.dismissedOnThisDevice && !situation.hasOpenTool

const isDoneHere = () => readKey(safeLocalStorage(), STORAGE_KEYS.onboardingDone) === '1'

/**
 * The person who has closed the first steps on this page. They don't open again, even if the backend couldn't be told.
 */
let closedBy: string | undefined

/** Whether the first steps are shown to a new person. */
export function useOnboarding(hasOpenTool: boolean) {
  const { user, profile, refreshProfile } = useAuth()
  const { hasChoice } = useCookieConsent()
  const [isOpen, setIsOpen] = useState(false)

  // In the phone app and the desktop shell, the question about personal data comes first.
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
  // A person who confirms their address by e-mail has two tabs. The answers from one must not be replaced by those from
  // the other.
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
