import type { Language } from '../../client/src/lib/language'
import type { Backend } from '../app'
import { composeMessage } from '../messages'
import type { SignIn } from '../signIn/signIn'
import type { AlertEventKey } from './alertMailEvents'
import type { AlertMailRow } from './alertMails'
import { activeAlerts } from './thresholds'

/** For how long an operator isn't told again about the same thing. */
const SILENCE_MS = 24 * 3_600_000
const LOOK_EVERY_MS = 60_000

/** An alert may also go to an address that has no account. */
export const languageAt = ({ accounts }: SignIn, address: string): Language =>
  accounts.findByAddress(address)?.language ?? 'en'

/** Raises what operators want to hear of. Figures move only with requests, so it looks after those. */
export function watchForAlerts(backend: Backend) {
  const { store, now, signIn, measures } = backend
  const told = new Map<string, number>()
  let lookedAt = Number.NEGATIVE_INFINITY

  function sendAdminAlert(event: AlertEventKey, about: string, nameIn = (_: Language) => about) {
    const row = store.get<AlertMailRow>('alert-mails', event)
    const name = `${event} ${about}`
    if (!row?.enabled || now() - (told.get(name) ?? Number.NEGATIVE_INFINITY) < SILENCE_MS) return
    told.set(name, now())
    const language = languageAt(signIn, row.email_to)
    signIn.outbox.send(composeMessage(event, language, row.email_to, '', { name: nameIn(language) }))
  }

  measures.onRequest(({ status, route, isFault }) => {
    if (!store.isOpen()) return
    if (isFault) sendAdminAlert('server_error', route)
    if (status === 429 && route.includes('/auth/v1/')) sendAdminAlert('sign_in_guesses', route)
    if (now() - lookedAt < LOOK_EVERY_MS) return
    lookedAt = now()
    for (const { service_key, level, label_en, label_fr, pct } of activeAlerts(backend)) {
      const event = level === 'critical' ? 'service_critical' : 'service_warning'
      sendAdminAlert(event, service_key, (language) =>
        language === 'fr' ? `${label_fr} (${pct}\u00a0%)` : `${label_en} (${pct}%)`,
      )
    }
  })
}
