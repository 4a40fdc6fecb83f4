import type { GoTrueClient } from '@supabase/auth-js'
import { authClient } from '../../../services/auth/authClient'
import { normalizeBrowserSigninOutcome } from '../../../services/auth/signinHost'
import { desktopBridge } from '../../../services/hosts/desktopBridge'
import { storedLanguage } from '../../../services/storage/storedLanguage'
import { sendWindowEvent } from '../../../services/windowEvents'
import { browserSigninPageStrings } from '../../../texts/accounts/signinWindow'
import { registerOpenModal } from '../../openModals/openModals'
import { readThemeTokens } from '../../theme/themeTokens'
import type { OAuthProvider } from '../authContext'
import { attemptMechanism, finishAttempt, markOpened } from './oauthAttempt'
import { providerPage } from './providerPage'

// A sign-in from the desktop shell that takes place in the person's own browser. The shell opens a port on this machine
// for the answer.

/** Allows the page to be reloaded again, which must not happen during the sign-in; null while there is none. */
let release: (() => void) | null = null

function letGo() {
  release?.()
  release = null
}

function giveUp(reason: string) {
  finishAttempt('failed', { reason })
  sendWindowEvent('native-auth-failed', { reason: 'browser_open_failed' })
}

export async function signInWithBrowser(client: GoTrueClient, provider: OAuthProvider) {
  const bridge = desktopBridge()
  if (!bridge?.startBrowserSignin || !bridge.openBrowserSignin) return giveUp('browser_unsupported')
  const lang = storedLanguage()
  const look = { lang, tokens: readThemeTokens(), strings: browserSigninPageStrings(lang) }
  const { ok, port } = await bridge.startBrowserSignin(look)
  if (!ok || !port) return giveUp('no_loopback_port')

  let url: string | null = null
  try {
    url = await providerPage(client, provider, `http://127.0.0.1:${port}/auth/callback`)
  } finally {
    if (!url) bridge.cancelBrowserSignin?.()
  }
  if (!url) return
  release = registerOpenModal('oauth-signin')
  markOpened('browser')
  const opened = await bridge.openBrowserSignin(url)
  if (opened.ok) return
  bridge.cancelBrowserSignin?.()
  letGo()
  giveUp('browser_open_failed')
}

export function cancelBrowserSignin() {
  desktopBridge()?.cancelBrowserSignin?.()
  letGo()
  finishAttempt('cancelled')
}

async function exchange(code: string | undefined): Promise<boolean> {
  // An answer that comes after the sign-in was cancelled signs nobody in.
  if (!release || attemptMechanism() !== 'browser' || !code) return false
  try {
    const answer = await (await authClient())?.exchangeCodeForSession(code)
    return answer !== undefined && !answer.error
  } catch {
    return false
  }
}

/** Runs for as long as the page is loaded. */
export function followBrowserSignin() {
  const bridge = desktopBridge()
  bridge?.onBrowserSigninCallback?.(({ code }) => {
    void exchange(code).then((succeeded) => {
      bridge.browserSigninExchanged?.(succeeded)
      if (!succeeded) return
      finishAttempt('success')
      letGo()
    })
  })
  bridge?.onBrowserSigninClosed?.(({ reason }) => {
    if (!release) return
    letGo()
    if (reason === 'exchanged') return
    const outcome = normalizeBrowserSigninOutcome(reason)
    if (outcome !== 'exchange-failed') return finishAttempt('abandoned', { reason: outcome })
    finishAttempt('failed', { reason: 'exchange_error' })
    sendWindowEvent('native-auth-failed', { reason: 'incomplete' })
  })
}
