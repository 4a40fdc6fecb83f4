import type { Language } from '../../client/src/lib/language'

export interface AlertEvent {
  label: string
  description: string
  emitter: string
  category: string
  /** What the e-mail says; `about` names the service or the request. */
  mail: Record<Language, (about: string) => { subject: string; body: string }>
}

/** Everything that the backend raises by itself. */
export const ALERT_EVENTS = {
  service_critical: {
    label: 'Service over its critical threshold',
    description: 'A service is about to reach its limit. Its runbook says what to do.',
    emitter: 'alertMailWatch.ts',
    category: 'error',
    mail: {
      en: (about) => ({
        subject: `Critical: ${about}`,
        body: `${about}: this is over the critical threshold. The operators’ panel says what to do, under Infrastructure.`,
      }),
      fr: (about) => ({
        subject: `Critique\u00a0: ${about}`,
        body: `${about}\u00a0: le seuil critique est dépassé. Le panneau d’administration dit quoi faire, sous Infrastructure.`,
      }),
    },
  },
  service_warning: {
    label: 'Service over its warning threshold',
    description: 'A service has used more of its limit than it should.',
    emitter: 'alertMailWatch.ts',
    category: 'error',
    mail: {
      en: (about) => ({
        subject: `Warning: ${about}`,
        body: `${about}: this is over the warning threshold. The operators’ panel says what to do, under Infrastructure.`,
      }),
      fr: (about) => ({
        subject: `Avertissement\u00a0: ${about}`,
        body: `${about}\u00a0: le seuil d’avertissement est dépassé. Le panneau d’administration dit quoi faire, sous Infrastructure.`,
      }),
    },
  },
  server_error: {
    label: 'Request failed',
    description: 'The backend broke down over a request. Its log says where.',
    emitter: 'alertMailWatch.ts',
    category: 'error',
    mail: {
      en: (about) => ({
        subject: `Failed request: ${about}`,
        body: `The backend broke down over ${about}. Its log says where.`,
      }),
      fr: (about) => ({
        subject: `Requête en échec\u00a0: ${about}`,
        body: `Le serveur a échoué sur ${about}. Son journal dit où.`,
      }),
    },
  },
  sign_in_guesses: {
    label: 'Too many sign-in attempts',
    description: 'Somebody was kept from guessing on at a password or a code.',
    emitter: 'alertMailWatch.ts',
    category: 'security',
    mail: {
      en: (about) => ({
        subject: 'Too many sign-in attempts',
        body: `Somebody tried to sign in too often, and was refused (${about}).`,
      }),
      fr: (about) => ({
        subject: 'Trop de tentatives de connexion',
        body: `Quelqu’un a tenté trop souvent de se connecter et a été refusé (${about}).`,
      }),
    },
  },
} satisfies Record<string, AlertEvent>

export type AlertEventKey = keyof typeof ALERT_EVENTS

export const findAlertEvent = (key: string): AlertEvent | undefined =>
  Object.hasOwn(ALERT_EVENTS, key) ? ALERT_EVENTS[key as AlertEventKey] : undefined
