import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import {
  appLockBootDecision,
  appLockResumeDecision,
  isAppLockEnabled,
  setAppLockPromptActive,
} from '../../services/device/appLock'
import { isPromptInFront } from '../../services/device/biometrics'
import { phoneBridge } from '../../services/hosts/phoneBridge'
import { onWindowEvent } from '../../services/windowEvents'
import { useAuth } from '../../state/auth/authContext'
import { startsLocked } from './startsLocked'

/**
 * "shielded" only hides the open application, while it is in the background or until it is known whether it must be
 * locked.
 */
type Cover = 'shielded' | 'locked' | null

/** Decides when the application is hidden or locked. */
export function useAppLock() {
  const { user, isGuest, isLoading } = useAuth()
  const [wasOnAtStart] = useState(isAppLockEnabled)
  const [isOn, setIsOn] = useState(wasOnAtStart)
  const [isDecided, setIsDecided] = useState(false)
  const [cover, setCover] = useState<Cover>(() => (startsLocked() ? 'shielded' : null))
  const leftAt = useRef<number | null>(null)
  const isArmed = isOn && user !== null && !isGuest

  // Decided while drawing, so that the application isn't visible for a moment.
  const start = appLockBootDecision({
    authSettled: !isLoading,
    alreadyDecided: isDecided,
    armed: isArmed,
    prefAtBoot: wasOnAtStart,
  })
  if (start !== 'wait') {
    setIsDecided(true)
    setCover(start === 'lock' ? 'locked' : null)
  } else if (isDecided && !isArmed && cover) setCover(null)

  const follow = useEffectEvent((isActive: boolean) => {
    const since = leftAt.current
    leftAt.current = isArmed && !isActive ? Date.now() : null
    if (!isArmed) return
    if (!isActive) {
      // Behind the phone's own prompt, the app stays visible.
      if (!isPromptInFront()) setCover((shown) => shown ?? 'shielded')
      return
    }
    const decision = appLockResumeDecision({ backgroundedAt: since, now: Date.now() })
    if (decision === 'lock') setCover('locked')
    if (decision === 'stay-unlocked') setCover((shown) => (shown === 'shielded' ? null : shown))
  })
  useEffect(() => {
    const stopPreference = onWindowEvent('talvo:app-lock-pref', () => setIsOn(isAppLockEnabled()))
    const stopPhone = phoneBridge.onActiveChange((isActive) => follow(isActive))
    return () => {
      stopPreference()
      stopPhone()
    }
  }, [])

  const isCovered = cover !== null
  useLayoutEffect(() => {
    setAppLockPromptActive(isCovered)
    return () => setAppLockPromptActive(false)
  }, [isCovered])
  // Only while it is covered: a listener for this button replaces its usual action.
  useEffect(() => {
    if (isCovered) return phoneBridge.onBackButton(() => void phoneBridge.minimize().catch(() => {}))
  }, [isCovered])

  const open = () => {
    leftAt.current = null
    setCover(null)
  }
  return { cover, open }
}
