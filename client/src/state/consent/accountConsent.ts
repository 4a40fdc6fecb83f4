import type { CookieConsentRequestWire } from '../../data/wire/people'
import { isRecord } from '../../lib/record'
import { apiFetch } from '../../services/backend/apiFetch'
import { CONSENT_VERSION, type ConsentRecord } from './consentRecord'
import { CONSENT_MAX_AGE_MS } from './storedRecord'

// The account stores a copy of the choice. A device without an answer takes it over; the others take over only the part
// about statistics, because the rest is about what is stored on the device itself.

/** Nothing waits for the answer: on this device the choice applies in any case. */
export function saveConsentRecord({ version, choice, source, expires_at }: ConsentRecord) {
  const json: CookieConsentRequestWire = { version, choice, source, expires_at }
  void apiFetch('/cookie-consent', { method: 'POST', json })
}

export async function fetchConsentRecord(): Promise<unknown> {
  const answer = await apiFetch('/cookie-consent')
  return (answer.ok && isRecord(answer.data) && answer.data.record) || null
}

/** The account's choice if it is later than this device's and still valid. */
export function newerAccountChoice(fromAccount: unknown, local: ConsentRecord | null) {
  if (!isRecord(fromAccount) || fromAccount.version !== CONSENT_VERSION) return null
  const { preferences, analytics, updated_at: time } = fromAccount
  if (typeof preferences !== 'boolean' || typeof analytics !== 'boolean' || typeof time !== 'string')
    return null
  const madeAt = Date.parse(time)
  const isLater = madeAt > (local ? Date.parse(local.timestamp) : 0)
  return isLater && madeAt + CONSENT_MAX_AGE_MS > Date.now() ? { preferences, analytics, time } : null
}
