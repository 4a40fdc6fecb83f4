// What happens in this browser when a session begins and when it ends, from top to bottom. All code that keeps personal
// data has its step here. `auth/owner/followAccount.ts` listens to the sign-in service and calls these lists; nothing else
// has to listen to it.
import { resetAnalytics } from '../../../services/analytics/track'
import type { AuthSession } from '../../../services/auth/storedSession'
import { writeLastSeenAt } from '../../../services/device/sessionTiming'
import { forgetFundFees } from '../../../services/market/fundFees'
import { sessionIdFromToken } from '../../../services/auth/tokenClaims'
import { clearQuoteCache } from '../../../services/market/tickerService'
import { dropLateWrites, settleLateWrites } from '../../../services/storage/lateWrites'
import { sendWindowEvent } from '../../../services/windowEvents'
import { rememberSigninMethod } from '../../accountRules/signinMethod'
import { setAccountState } from '../../auth/accountState'
import type { HoldReason } from '../../heldData/manifest'
import { changeToolOwner } from '../../identity/toolStorageKeys'
import { setNotificationsActive } from '../../notifications/notifications'
import { startSync, stopSync } from '../../sync/startSync'
import { takeGuestForms } from '../../toolStorage/guestForms'
import { clearVixCache } from '../../volatility/volatility'
import { clearWidgetAccess, provisionWidgetAccess } from '../../widget/widgetAccess'
import { emptyPage, noteDeparture } from '../emptyPage'
import { announceOtherFigures } from '../personalFigures'
import { currentSession, showGuest } from '../session'
import {
  areFiguresAside,
  forgetAccount,
  ownerOfFigures,
  putFiguresAside,
  removeFigures,
  removeLeftForms,
  removeTabFigures,
  takeOverFigures,
} from './figures'

type Step<T> = (subject: T) => void

/** A person signs in, or opens the page while still signed in. */
const BEGIN: readonly Step<AuthSession>[] = [
  // Another person's figures are removed, and those that were kept for this person come back. A guest's figures stay.
  function takeOver({ user }) {
    if (takeOverFigures(user.id)) announceOtherFigures()
  },
  function removeFormsOfOthers({ user }) {
    removeLeftForms(user.id)
  },
  function takeFormsAlong({ user, access_token: token }) {
    takeGuestForms(user.id, sessionIdFromToken(token) ?? '')
  },
  function openCalculators({ user }) {
    changeToolOwner({ kind: 'user', id: user.id })
  },
  function rememberMethod({ access_token: token }) {
    rememberSigninMethod(token)
  },
  function showPerson(session) {
    currentSession.set({ kind: 'person', session })
  },
  // From here on, requests can be sent in the person's name.
  function giveWidgetAccess() {
    void provisionWidgetAccess()
  },
  startSync,
]

export interface Ending {
  userId: string
  /**
   * "chosen" removes the person's figures. "deleted" means that the account is gone: nothing of it stays. For every other
   * reason the figures are kept for the person's return.
   */
  reason: 'chosen' | 'deleted' | HoldReason
  /**
   * Where the figures are now: "aside" when nothing of them is lost, "elsewhere" when another tab has already handled
   * them, "stuck" when the storage refuses to put them aside. They then stay in use, marked as the person's.
   */
  figures: 'here' | 'aside' | 'elsewhere' | 'stuck'
}

/**
 * A person's session ends: save, put aside, remove, and then empty this page's memory. Before this, the sign-out button
 * has sent everything that the account didn't have yet. Afterwards, the sign-in service is told.
 */
const END: readonly Step<Ending>[] = [
  stopSync,
  /** A calculator stores its form a moment after the last change, and then only for the person who made it. */
  function saveForms({ figures }) {
    if (figures === 'here') sendWindowEvent('talvo-session-ends')
  },
  /** Stores the last change, so that it is put aside with the rest. */
  function save({ figures }) {
    if (figures === 'here') settleLateWrites()
    // Another tab has handled the figures: writing now would bring them back.
    else dropLateWrites()
  },
  /** Puts the figures aside for the person's return, unless they chose to sign out. */
  function hold(ending) {
    if (ending.reason === 'chosen' || ending.reason === 'deleted' || ending.figures !== 'here') return
    // Nothing may be removed until this has succeeded.
    ending.figures = 'stuck'
    if (putFiguresAside(ending.userId, ending.reason)) ending.figures = 'aside'
  },
  /** Removes the figures. After they were put aside, this removes the rest that wasn't worth keeping. */
  function wipe({ figures }) {
    if (figures === 'here' || figures === 'aside') removeFigures()
  },
  function wipeAccount({ userId, reason }) {
    if (reason === 'deleted') forgetAccount(userId)
  },
  function wipeTab({ userId, figures }) {
    const isExpected = figures === 'aside' || figures === 'stuck' || areFiguresAside(userId)
    removeTabFigures(userId, { keepsForms: isExpected })
  },
  function forgetMarketAnswers() {
    clearQuoteCache()
    forgetFundFees()
    clearVixCache()
  },
  function forgetInStatistics() {
    resetAnalytics()
  },
  function forgetAbsence() {
    writeLastSeenAt(null)
  },
  showGuest,
  function forgetProfile() {
    setAccountState({ profile: null, profileFailed: false, profileProvisional: false })
  },
  function forgetNotices() {
    setNotificationsActive(null)
  },
  function tellSleepingPages({ figures }) {
    noteDeparture({ isHeard: figures === 'elsewhere' })
  },
  // This page's memory comes last, because its owners then read again what is stored.
  function emptyMemory({ figures }) {
    emptyPage({ keepsFigures: figures === 'stuck' })
  },
  function closeWidget() {
    void clearWidgetAccess()
  },
]

function run<T>(steps: readonly Step<T>[], subject: T) {
  for (const step of steps) {
    try {
      step(subject)
    } catch (error) {
      // A step that fails must not stop the following ones.
      console.error(`[session] ${step.name} failed:`, error)
    }
  }
}

export const beginSession = (session: AuthSession) => run(BEGIN, session)

/** Runs all these steps. The caller must then tell the sign-in service. */
export function endSession(userId: string, reason: Ending['reason']): Ending {
  const ending: Ending = { userId, reason, figures: ownerOfFigures() === userId ? 'here' : 'elsewhere' }
  run(END, ending)
  return ending
}
