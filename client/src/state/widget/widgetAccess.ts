// The credential with which the home-screen widget requests new figures while the app is closed. The application works
// without the widget, so failures here are ignored.
import { API_BASE } from '../../data/buildSettings'
import type { WidgetTokenWire } from '../../data/wire/people'
import { apiFetch } from '../../services/backend/apiFetch'
import { phoneBridge } from '../../services/hosts/phoneBridge'
import { isPhoneApp } from '../../services/hosts/platform'

/** Counts the sign-outs, so that a credential that arrives after one can be dropped. */
let signOuts = 0

export async function provisionWidgetAccess(apiBase = API_BASE) {
  if (!isPhoneApp() || !/^https:\/\//i.test(apiBase)) return
  const askedAfter = signOuts
  const answer = await apiFetch<Partial<WidgetTokenWire> | null>('/widget/token', {
    method: 'POST',
    silent: true,
  })
  const token = answer.ok ? answer.data?.token : undefined
  if (!token || typeof token !== 'string' || askedAfter !== signOuts) return
  await phoneBridge.setWidgetCredentials({ token, apiBase }).catch(() => {})
}

/** To be called at every sign-out. */
export async function clearWidgetAccess() {
  signOuts += 1
  if (isPhoneApp()) await phoneBridge.clearWidgetCredentials().catch(() => {})
}

/** Makes the credential itself invalid: after a password change, or for a suspended account. */
export async function revokeWidgetAccess() {
  await apiFetch('/widget/token/revoke', { method: 'POST', silent: true })
  await clearWidgetAccess()
}
