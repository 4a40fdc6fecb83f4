/*
 * Holds the fixed table of events that the backend can raise, and finds an entry by its key. The
 * key ties things together: it names the row that says who gets the mail, and it is the kind of
 * message that is composed, which is why the table is checked against MessageKind.
 */
import type { Bilingual } from '../../client/src/lib/bilingual'
import type { MessageKind } from '../messages'

export interface AlertEvent {
  label: Bilingual
  description: string
  emitter: string
  category: string
}

/** Everything that the backend raises by itself. The e-mail about it is the message of the same name. */
export const ALERT_EVENTS = {
  service_critical: {
    label: {
      en: 'Service over its critical threshold',
      fr: 'Service au-delà de son seuil critique',
    },
    description: 'A service is about to reach its limit. Its runbook says what to do.',
    emitter: 'alertMailWatch.ts',
    category: 'error',
  },
  service_warning: {
    label: {
      en: 'Service over its warning threshold',
      fr: 'Service au-delà de son seuil d’avertissement',
    },
    description: 'A service has used more of its limit than it should.',
    emitter: 'alertMailWatch.ts',
    category: 'error',
  },
  server_error: {
    label: { en: 'Request failed', fr: 'Requête en échec' },
    description: 'The backend broke down over a request. Its log says where.',
    emitter: 'alertMailWatch.ts',
    category: 'error',
  },
  sign_in_guesses: {
    label: { en: 'Too many sign-in attempts', fr: 'Trop de tentatives de connexion' },
    description: 'Somebody was kept from guessing on at a password or a code.',
    emitter: 'alertMailWatch.ts',
    category: 'security',
  },
} satisfies Partial<Record<MessageKind, AlertEvent>>

/**
 * The table is checked with "satisfies", which keeps its keys as literal types, so a misspelt
 * event in a call that raises one doesn't compile.
 */
export type AlertEventKey = keyof typeof ALERT_EVENTS

/**
 * Keys also come from request paths. A plain lookup of "constructor" would find what every object
 * inherits; the check for own keys gives undefined instead.
 */
export const findAlertEvent = (key: string): AlertEvent | undefined =>
  Object.hasOwn(ALERT_EVENTS, key) ? ALERT_EVENTS[key as AlertEventKey] : undefined
