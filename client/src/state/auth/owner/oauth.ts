import type { GoTrueClient } from '@supabase/auth-js'
import { APP_PATH, WEB_ROOT_PATH } from '../../../data/paths'
import {
  canUseBrowserSignin,
  OAUTH_QUERY_PARAMS,
  PHONE_OAUTH_REDIRECT,
} from '../../../services/auth/signinHost'
import { desktopBridge } from '../../../services/hosts/desktopBridge'
import { phoneBridge } from '../../../services/hosts/phoneBridge'
import { IS_NATIVE_APP, isDesktopShell } from '../../../services/hosts/platform'
import { onWindowEvent, sendWindowEvent } from '../../../services/windowEvents'
import { browserToolbarColor, currentTheme } from '../../theme/themeTokens'
import type { AuthOperations, OAuthProvider } from '../authContext'
import { cancelBrowserSignin, followBrowserSignin, signInWithBrowser } from './desktopBrowser'
import { signInWithWindow } from './desktopWindow'
import { catalogueFailure } from './failure'
import {
  attemptMechanism,
  beginAttempt,
  finishAttempt,
  hasReturned,
  markOpened,
  markReturned,
} from './oauthAttempt'
import { providerPage } from './providerPage'
import { signinClient } from './signinClient'

async function signInOnPhone(client: GoTrueClient, provider: OAuthProvider) {
  const url = await providerPage(client, provider, PHONE_OAUTH_REDIRECT)
  if (!url) return
  markOpened('custom-tab')
  try {
    await phoneBridge.openBrowser({ url, toolbarColor: browserToolbarColor(currentTheme()) })
  } catch {
    finishAttempt('failed', { reason: 'browser_open_failed' })
    sendWindowEvent('native-auth-failed', { reason: 'browser_open_failed' })
  }
}

async function leaveForProvider(client: GoTrueClient, provider: OAuthProvider, redirectTo: string) {
  markOpened('web-redirect')
  const options = { redirectTo, queryParams: OAUTH_QUERY_PARAMS }
  const { error } = await client.signInWithOAuth({ provider, options })
  if (!error) return
  finishAttempt('failed', { reason: 'signin_url_error' })
  throw catalogueFailure('UPSTREAM_ERROR', 'auth_signin')
}

async function start(client: GoTrueClient, provider: OAuthProvider, via: 'browser' | undefined) {
  const { origin, pathname } = window.location
  const returnAddress = origin + (pathname === WEB_ROOT_PATH ? APP_PATH : pathname)
  if (via === 'browser' && canUseBrowserSignin()) return signInWithBrowser(client, provider)
  if (isDesktopShell() && desktopBridge()?.openOAuthPopup) {
    return signInWithWindow(client, provider, returnAddress)
  }
  if (IS_NATIVE_APP) return signInOnPhone(client, provider)
  return leaveForProvider(client, provider, returnAddress)
}

export const loginWithProvider: AuthOperations['loginWithProvider'] = async (
  provider = 'google',
  { via } = {},
) => {
  const client = await signinClient()
  if (!beginAttempt(provider)) return desktopBridge()?.focusOAuthPopup?.()
  try {
    await start(client, provider, via)
  } finally {
    // The provider's page was never opened, so there is nothing to wait for.
    if (!attemptMechanism()) finishAttempt('cancelled')
  }
}

export const cancelOAuth = cancelBrowserSignin

/** Runs for as long as the page is loaded: reports how a sign-in outside this page ended. */
export function followOAuth() {
  followBrowserSignin()
  // The person came back from the provider's page without signing in. The browser may show this page in its old state.
  window.addEventListener('pageshow', ({ persisted }) => {
    if (persisted) finishAttempt('abandoned')
  })
  if (!IS_NATIVE_APP) return
  onWindowEvent('native-auth-callback', markReturned)
  onWindowEvent('native-auth-complete', () => finishAttempt('success'))
  onWindowEvent('native-auth-failed', () => finishAttempt('failed', { reason: 'deep_link' }))
  // The in-app browser also closes after a sign-in that worked.
  phoneBridge.onBrowserFinished(() => {
    if (!hasReturned()) finishAttempt('abandoned')
  })
}
