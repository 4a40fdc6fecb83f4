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

// A person who doesn't want to stay signed in on this device is signed out after a while without activity. Every window
// stores the time of the last activity for all the others, so typing in one of them keeps all signed in.

/** Other windows learn of an activity at most this much later. */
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

/** Checks a session from an earlier visit before anything of it is shown. */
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
  /** Coming back to the page counts as activity. So does leaving it, since the absence begins then. */
  const follow = (isInFront: boolean) => {
    if (isInFront && isAwayTooLong()) onAway()
    else noteNow()
  }
  const noteActivity = () => {
    // No timer runs while a machine is asleep, and somebody else may wake it: so check before this counts as activity.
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

/**
 * Runs for as long as the page is loaded. It watches while a person is signed in who doesn't want to stay signed in.
 */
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
