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

// From the desktop shell through the person's own browser. The shell listens on a port of this machine for the answer.

/** Releases the hold that keeps the page from being reloaded meanwhile; null while no such sign-in runs. */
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
  if (!release) return
  desktopBridge()?.cancelBrowserSignin?.()
  letGo()
  finishAttempt('cancelled')
}

async function exchange(code: string | undefined): Promise<boolean> {
  // An answer that nobody waits for any more signs nobody in.
  if (!release || attemptMechanism() !== 'browser' || !code) return false
  try {
    const answer = await (await authClient())?.exchangeCodeForSession(code)
    return answer !== undefined && !answer.error
  } catch {
    return false
  }
}

/** For the page's life. */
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
