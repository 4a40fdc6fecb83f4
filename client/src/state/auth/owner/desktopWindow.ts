import type { GoTrueClient } from '@supabase/auth-js'
import { normalizeReasonCode } from '../../../services/auth/signinHost'
import { desktopBridge } from '../../../services/hosts/desktopBridge'
import { storedLanguage } from '../../../services/storage/storedLanguage'
import { sendWindowEvent } from '../../../services/windowEvents'
import { PROVIDER_LABELS, signinWindowStrings } from '../../../texts/accounts/signinWindow'
import { registerOpenModal } from '../../openModals/openModals'
import { colorSchemeFor, currentTheme, readThemeTokens } from '../../theme/themeTokens'
import type { OAuthProvider } from '../authContext'
import { signInWithBrowser } from './desktopBrowser'
import { catalogueFailure } from './failure'
import { beginAttempt, finishAttempt, markOpened } from './oauthAttempt'
import { providerPage } from './providerPage'

/** Signs in through a window of the desktop shell, which returns the code from the provider's page. */
export async function signInWithWindow(client: GoTrueClient, provider: OAuthProvider, returnAddress: string) {
  const url = await providerPage(client, provider, returnAddress)
  const openWindow = desktopBridge()?.openOAuthPopup
  if (!url || !openWindow) return
  const release = registerOpenModal('oauth-signin')
  markOpened('popup')
  try {
    const lang = storedLanguage()
    const answer = await openWindow(url, returnAddress, {
      scheme: colorSchemeFor(currentTheme()),
      lang,
      tokens: readThemeTokens(),
      providerLabel: PROVIDER_LABELS[provider][lang],
      strings: signinWindowStrings(lang),
    })
    const { status, backUsed } = answer
    if (status === 'cancelled') return finishAttempt('cancelled', { backUsed })
    if (status === 'browser') {
      finishAttempt('abandoned', { reason: 'switched_to_browser', backUsed })
      release()
      if (beginAttempt(provider)) await signInWithBrowser(client, provider)
      return
    }
    if (status === 'failed') {
      finishAttempt('failed', { reason: normalizeReasonCode(answer.reason), backUsed })
      return sendWindowEvent('native-auth-failed', { reason: 'page_load_failed' })
    }
    if (status !== 'success' || !answer.code) {
      finishAttempt('failed', { reason: 'no_code', backUsed })
      return sendWindowEvent('native-auth-failed', { reason: 'incomplete' })
    }
    const { error } = await client.exchangeCodeForSession(answer.code)
    if (error) {
      finishAttempt('failed', { reason: 'exchange_error', backUsed })
      throw catalogueFailure('UPSTREAM_ERROR', 'auth_signin')
    }
    finishAttempt('success', { backUsed })
  } catch (error) {
    // An error of the shell itself. All other outcomes have been reported above.
    finishAttempt('failed', { reason: 'popup_error' })
    throw error
  } finally {
    release()
  }
}
