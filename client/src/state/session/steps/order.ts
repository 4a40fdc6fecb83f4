// What happens in this browser when a session begins and when it ends, from top to bottom. Whoever keeps something of
// a person's has a line here; nobody else listens to the sign-in service.
import { resetAnalytics } from '../../../services/analytics/track'
import type { AuthSession } from '../../../services/auth/storedSession'
import { writeLastSeenAt } from '../../../services/device/sessionTiming'
import { forgetFundFees } from '../../../services/market/fundFees'
import { sessionIdFromToken } from '../../../services/auth/tokenClaims'
import { clearQuoteCache } from '../../../services/market/tickerService'
import { dropLateWrites, settleLateWrites } from '../../../services/storage/lateWrites'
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
  isAccountEnding,
  ownerOfFigures,
  putFiguresAside,
  removeFigures,
  removeLeftForms,
  removeTabFigures,
  takeOverFigures,
} from './figures'

type Step<T> = (subject: T) => void

/** Somebody signs in, or comes back and is signed in still. */
const BEGIN: readonly Step<AuthSession>[] = [
  // Another person's figures go, and what was put aside for this one comes back. A guest's stay.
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
  // Now the backend can be asked in the person's name.
  function giveWidgetAccess() {
    void provisionWidgetAccess()
  },
  startSync,
]

export interface Ending {
  userId: string
  /** "chosen" removes the person's figures, every other reason keeps them for their return. */
  reason: 'chosen' | HoldReason
  /**
   * Where the figures are: "elsewhere" when another tab has seen to them, "stuck" when the storage refuses to put them
   * aside. Then they stay, marked as the person's.
   */
  figures: 'here' | 'aside' | 'elsewhere' | 'stuck'
}

/**
 * Somebody's session ends: save, hold, wipe, and then this page forgets them. Before all this, the button that signs out
 * has sent what the account didn't have yet; after it, the sign-in service is told.
 */
const END: readonly Step<Ending>[] = [
  stopSync,
  /** The last change is stored, so that it is held with the others. */
  function save({ figures }) {
    if (figures === 'here') settleLateWrites()
    // Another tab has seen to them: they must not come back.
    else dropLateWrites()
  },
  /** For the person's return, unless they chose to sign out. */
  function hold(ending) {
    if (ending.reason === 'chosen' || ending.figures !== 'here') return
    if (isAccountEnding(ending.userId)) return
    // Until it has succeeded, nothing may be wiped.
    ending.figures = 'stuck'
    if (putFiguresAside(ending.userId, ending.reason)) ending.figures = 'aside'
  },
  /** After a hold, what wasn't worth keeping. */
  function wipe({ figures }) {
    if (figures === 'here' || figures === 'aside') removeFigures()
  },
  function wipeTab({ userId, figures }) {
    removeTabFigures(userId, { keepsForms: figures === 'stuck' || areFiguresAside(userId) })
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
  // This page's memory comes last: it is read again from what is stored by now.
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
      // One that fails must not keep the others from their work.
      console.error(`[session] ${step.name} failed:`, error)
    }
  }
}

export const beginSession = (session: AuthSession) => run(BEGIN, session)

/** Everything but the sign-in service, which is told afterwards. */
export function endSession(userId: string, reason: Ending['reason']): Ending {
  const ending: Ending = { userId, reason, figures: ownerOfFigures() === userId ? 'here' : 'elsewhere' }
  run(END, ending)
  return ending
}
