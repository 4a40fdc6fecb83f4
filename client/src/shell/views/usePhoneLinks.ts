import { useEffect } from 'react'
import { track } from '../../services/analytics/track'
import { authClient } from '../../services/auth/authClient'
import { PHONE_OAUTH_REDIRECT } from '../../services/auth/signinHost'
import { phoneBridge } from '../../services/hosts/phoneBridge'
import { isPhoneApp } from '../../services/hosts/platform'
import { sendWindowEvent } from '../../services/windowEvents'
import { enabledWidgetTypes, isWidgetDeepLink, parseOAuthCallback, parseWidgetDeepLink } from './deepLinks'

const SECOND_CLOSE_MS = 200

const closeBrowser = () =>
  phoneBridge
    .closeBrowser()
    .catch((error: unknown) => console.warn('[OAuth] Browser.close() attempt failed:', error))

async function sessionFor(address: string) {
  const answer = parseOAuthCallback(address)
  const client = answer.kind === 'code' ? await authClient() : null
  if (answer.kind !== 'code' || !client) return null
  const { error } = await client.exchangeCodeForSession(answer.code)
  return error ? null : (await client.getSession()).data.session
}

async function finishSignin(address: string) {
  sendWindowEvent('native-auth-callback')
  await closeBrowser()
  // Some phones close it only at the second call.
  setTimeout(() => void closeBrowser(), SECOND_CLOSE_MS)
  const session = await sessionFor(address).catch(() => null)
  if (session) sendWindowEvent('native-auth-complete', session)
  else sendWindowEvent('native-auth-failed', { reason: 'incomplete' })
}

async function countNewWidgets() {
  try {
    for (const type of enabledWidgetTypes(await phoneBridge.takeWidgetEvents())) {
      track('widget_enabled', { type })
    }
  } catch {
    // Older phone apps have no widgets.
  }
}

/** Handles the addresses with which the phone opens the app: taps on a widget, and the return from a sign-in page. */
export function usePhoneLinks() {
  useEffect(() => {
    if (!isPhoneApp()) return
    void countNewWidgets()
    const stops = [
      phoneBridge.onAddressOpened((address) => {
        if (isWidgetDeepLink(address)) track('widget_tap', parseWidgetDeepLink(address))
        else if (address.startsWith(PHONE_OAUTH_REDIRECT)) void finishSignin(address)
      }),
      phoneBridge.onActiveChange((active) => {
        if (active) void countNewWidgets()
      }),
    ]
    return () => {
      for (const stop of stops) stop()
    }
  }, [])
}
