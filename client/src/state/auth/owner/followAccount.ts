import type { AuthChangeEvent } from '@supabase/auth-js'
import { RESET_PASSWORD_PATH } from '../../../data/paths'
import { STORAGE_KEYS } from '../../../data/storageKeys'
import { authClient } from '../../../services/auth/authClient'
import {
  type AuthSession,
  isAuthSession,
  missingFactor,
  readStoredSession,
} from '../../../services/auth/storedSession'
import { leavePage } from '../../../services/hosts/leavePage'
import { safeLocalStorage } from '../../../services/storage/browserStorage'
import { storedLanguage } from '../../../services/storage/storedLanguage'
import { onWindowEvent } from '../../../services/windowEvents'
import { signinWindowText } from '../../../texts/accounts/signinWindow'
import { catchUpWithDepartures } from '../../session/emptyPage'
import { currentSession, currentSessionId, personHere, showGuest } from '../../session/session'
import { ownerOfFigures, removeLeftForms } from '../../session/steps/figures'
import { beginSession, endSession } from '../../session/steps/order'
import { toast } from '../../toasts/toasts'
import { accountState, setAccountState } from '../accountState'
import { goOnToApp } from './goOnToApp'
import { hasExpiredUnseen, watchIdleTime } from './idleTime'
import { endSessionInvoluntarily, openSigninDialog, putSessionAside } from './leaving'
import { followOAuth } from './oauth'
import { loadProfile } from './profile'
import { secondFactorFor } from './secondFactor'
import { isSigninReturn } from './signinReturn'

/** The session is gone, and nobody ended it in this page: the service did, or another tab. */
function receiveNobody() {
  setAccountState({ secondFactor: null })
  const userId = personHere()?.user.id ?? ownerOfFigures()
  if (userId === null) {
    catchUpWithDepartures()
    removeLeftForms()
    showGuest()
  } else if (putSessionAside(userId, 'ended')) openSigninDialog()
}

/** A password alone signs nobody in: to the rest of the application this is a guest. */
function askForCode(factorId: string) {
  if (accountState.get().secondFactor?.factorId === factorId) return
  const userId = personHere()?.user.id ?? ownerOfFigures()
  // The app was set up on another device, and this one has been signed in without it.
  if (userId === null) showGuest()
  else putSessionAside(userId, 'ended')
  setAccountState({ secondFactor: secondFactorFor(factorId) })
  // In other tabs the question for the code goes when it is given up where it was asked for: nothing may stay behind it.
  if (!document.hidden) openSigninDialog()
}

function receive(session: AuthSession) {
  const factor = missingFactor(session)
  if (factor) return askForCode(factor.id)
  setAccountState({ secondFactor: null })

  const person = personHere()
  if (person?.user.id === session.user.id) {
    if (JSON.stringify(person) === JSON.stringify(session)) return
    // Signed out in another tab, and in again: what this page remembers was removed.
    catchUpWithDepartures()
    currentSession.set({ kind: 'person', session })
  } else {
    if (person) endSession(person.user.id, 'chosen')
    beginSession(session)
  }
  void loadProfile()
}

/** The storage has the last word: what a tab hears may be old by the time that it wakes up. */
function compare(reported: unknown = personHere()) {
  // Where the browser keeps nothing, only the service's client knows.
  const session = readStoredSession() ?? (safeLocalStorage() ? null : reported)
  if (isAuthSession(session)) receive(session)
  else receiveNobody()
}

let isReturning = isSigninReturn

function hear(event: AuthChangeEvent, reported: unknown) {
  // All tabs hear of it. Only the one that the link has opened has nothing to lose.
  if (event === 'PASSWORD_RECOVERY' && isSigninReturn && window.location.pathname !== RESET_PASSWORD_PATH) {
    isReturning = false
    return leavePage(RESET_PASSWORD_PATH)
  }
  compare(reported)
  // The client has read the address by then.
  if (!isReturning || event !== 'INITIAL_SESSION') return
  isReturning = false
  if (personHere()) goOnToApp()
  else if (!accountState.get().secondFactor) {
    toast.error(signinWindowText('incomplete', storedLanguage()))
    // A reload must not say it again, and what signs in has no place in an address.
    window.history.replaceState(window.history.state, '', window.location.pathname)
  }
}

/** For the page's life. Where a session is stored, the person is here at once, whether the service answers or not. */
export function followAccount() {
  const stored = readStoredSession()
  if (stored && hasExpiredUnseen()) void endSessionInvoluntarily('away')
  // Somebody who comes back from a sign-in page is nobody yet.
  else if (stored || !isReturning) compare()

  window.addEventListener('storage', ({ key }) => {
    // Without a key, the whole storage was cleared.
    if (key === STORAGE_KEYS.authSession || key === null) compare()
  })
  // A page that slept hears nothing: "Back" and a phone show it as it was left.
  window.addEventListener('pageshow', ({ persisted }) => {
    if (persisted) compare()
  })
  document.addEventListener('visibilitychange', () => {
    if (!document.hidden) compare()
  })
  onWindowEvent('talvo-session-revoked', ({ sessionId }) => {
    if (sessionId && sessionId === currentSessionId()) void endSessionInvoluntarily('revoked')
  })
  followOAuth()
  watchIdleTime(() => void endSessionInvoluntarily('away'))

  authClient()
    .then((client) => client?.onAuthStateChange(hear))
    .catch((error: unknown) => {
      console.error('[auth] sign-in client failed to load:', error)
      compare()
    })
}
