import {
  ACTIVITY_CHECK_MS,
  ACTIVITY_EVENTS,
  IDLE_SIGNOUT_MS,
  idleSessionDecision,
  isStaySignedIn,
  PHONE_IDLE_SIGNOUT_MS,
  readLastSeenAt,
  writeLastSeenAt,
} from '../../../services/device/sessionTiming'
import { phoneBridge } from '../../../services/hosts/phoneBridge'
import { isPhoneApp } from '../../../services/hosts/platform'
import { onWindowEvent } from '../../../services/windowEvents'
import { currentSession } from '../../session/session'

// Who doesn't want to be remembered on this device is signed out after a while without a sign of life. Every window
// leaves its own where the others see it: somebody who types in one is there for all of them.

/** Other windows may learn of a movement this much later. */
const NOTE_EVERY_MS = 5000

function isAwayTooLong() {
  return (
    idleSessionDecision({
      lastSeenAt: readLastSeenAt(),
      now: Date.now(),
      graceMs: isPhoneApp() ? PHONE_IDLE_SIGNOUT_MS : IDLE_SIGNOUT_MS,
      onUnknown: 'keep',
    }) === 'end'
  )
}

/** For a session from an earlier visit, before anybody sees it. */
export const hasExpiredUnseen = () => !isStaySignedIn() && isAwayTooLong()

function watch(onAway: () => void): () => void {
  let notedAt = 0
  const noteNow = () => {
    notedAt = Date.now()
    writeLastSeenAt(notedAt)
  }
  const check = () => {
    if (isAwayTooLong()) onAway()
  }
  /** Coming back counts as a sign of life, leaving too: the absence begins there. */
  const follow = (isInFront: boolean) => {
    if (isInFront && isAwayTooLong()) onAway()
    else noteNow()
  }
  const noteActivity = () => {
    // A machine that slept has checked nothing: whoever wakes it may be somebody else.
    if (Math.abs(Date.now() - notedAt) >= NOTE_EVERY_MS) follow(true)
  }
  const followPage = () => follow(!document.hidden)

  noteNow()
  const timer = setInterval(() => {
    if (!document.hidden) check()
  }, ACTIVITY_CHECK_MS)
  const options = { capture: true, passive: true }
  for (const name of ACTIVITY_EVENTS) window.addEventListener(name, noteActivity, options)
  document.addEventListener('visibilitychange', followPage)
  window.addEventListener('pagehide', noteNow)
  const stopPhone = phoneBridge.onActiveChange(follow)
  return () => {
    clearInterval(timer)
    for (const name of ACTIVITY_EVENTS) window.removeEventListener(name, noteActivity, options)
    document.removeEventListener('visibilitychange', followPage)
    window.removeEventListener('pagehide', noteNow)
    stopPhone()
  }
}

/** For the page's life: watches while somebody is signed in who doesn't want to be remembered. */
export function watchIdleTime(onAway: () => void) {
  let stop: (() => void) | null = null
  const adjust = () => {
    const isWanted = currentSession.get().kind === 'person' && !isStaySignedIn()
    if (isWanted) stop ??= watch(onAway)
    else {
      stop?.()
      stop = null
    }
  }
  currentSession.subscribe(adjust)
  onWindowEvent('talvo:stay-signed-in-pref', adjust)
  adjust()
}
