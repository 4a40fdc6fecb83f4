import { AUTH_SERVICE } from '../../../data/buildSettings'
import { STORAGE_KEYS } from '../../../data/storageKeys'
import { readStoredSession } from '../../../services/auth/storedSession'
import { onReachabilityRecovered } from '../../../services/backend/reachability'
import { readKey, safeLocalStorage, safeSessionStorage } from '../../../services/storage/browserStorage'
import { onWindowEvent } from '../../../services/windowEvents'
import { catchUpWithDepartures, emptyTabStorage } from '../../session/emptyPage'
import { showGuest } from '../../session/session'
import { type AuthOperations, GUEST } from '../authContext'
import { catalogueFailure } from './failure'
import { isSigninReturn } from './signinReturn'

// The code for accounts is loaded only for people who have one, so that a guest's first page doesn't wait for it.

async function load(): Promise<AuthOperations> {
  const [{ followAccount }, { operations }] = await Promise.all([
    import('./followAccount'),
    import('./operations'),
  ])
  followAccount()
  return operations
}

let loading: Promise<AuthOperations> | undefined
let hasFailed = false

function account(): Promise<AuthOperations> {
  loading ??= load().catch((error: unknown) => {
    loading = undefined
    hasFailed = true
    console.error('[auth] account code failed to load:', error)
    throw catalogueFailure('NETWORK_ERROR', 'auth_signin')
  })
  return loading
}

/** The operations for every screen. The first call loads their code. */
export const operations: AuthOperations = {
  login: async (...given) => (await account()).login(...given),
  loginWithProvider: async (...given) => (await account()).loginWithProvider(...given),
  loginWithGoogle: async () => (await account()).loginWithGoogle(),
  cancelOAuth: () =>
    void account().then(
      ({ cancelOAuth }) => cancelOAuth(),
      () => {},
    ),
  signup: async (...given) => (await account()).signup(...given),
  updateProfile: async (...given) => (await account()).updateProfile(...given),
  setNewsletterConsent: async (...given) => (await account()).setNewsletterConsent(...given),
  // These never fail. If their code can't be loaded, nobody is signed in.
  portfoliosLostByLogout: async () => (await account().catch(() => GUEST)).portfoliosLostByLogout(),
  isProfileLostByLogout: async () => (await account().catch(() => GUEST)).isProfileLostByLogout(),
  logout: async (...given) => (await account().catch(() => GUEST)).logout(...given),
  endSessionInvoluntarily: async (...given) =>
    (await account().catch(() => GUEST)).endSessionInvoluntarily(...given),
  refreshProfile: async (...given) => (await account().catch(() => GUEST)).refreshProfile(...given),
}

/** Whether this tab holds forms of a person with an account, who may have signed out meanwhile. */
const hasAccountForms = () =>
  Object.keys(safeSessionStorage() ?? {}).some((key) => key.startsWith('toolsess_u'))

const FIRST_RETRY_MS = 2000

/** The connection often breaks off without the device noticing. Each wait is twice as long as the one before. */
function retryAfter(delayMs: number) {
  setTimeout(() => void account().catch(() => retryAfter(delayMs * 2)), delayMs)
}

let isStarted = false

/** Runs once for each page, before anything reads what a person has stored. */
export function startSession() {
  if (isStarted) return
  isStarted = true
  emptyTabStorage()
  // A person has signed in in another tab, or did so while this page was asleep. If the code for accounts couldn't be
  // loaded, they may also have signed out there, and this page would still show their figures.
  const look = () => {
    if (hasFailed || readStoredSession()) void account().catch(() => {})
  }
  const hasAccount = readStoredSession() ?? readKey(safeLocalStorage(), STORAGE_KEYS.lastUserId)
  if (AUTH_SERVICE.url && (hasAccount || isSigninReturn || hasAccountForms())) {
    account().catch(() => {
      showGuest()
      retryAfter(FIRST_RETRY_MS)
    })
  } else showGuest()
  window.addEventListener('storage', ({ key }) => {
    if (key === STORAGE_KEYS.authSession) look()
  })
  onReachabilityRecovered(look)
  // The phone may have ended the app during a sign-in elsewhere. This page then starts as a guest's.
  onWindowEvent('native-auth-complete', look)
  window.addEventListener('pageshow', ({ persisted }) => {
    if (!persisted) return
    catchUpWithDepartures()
    look()
  })
}
