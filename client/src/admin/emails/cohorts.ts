import type { CSSProperties } from 'react'
import type { EmailCohort, EmailContactRow } from '../../data/wire/admin/emails'
import type { Bilingual } from '../../lib/bilingual'
import { accessibleTextColor } from '../../ui/accessibleTextColor'

export interface Chip {
  label: Bilingual
  color: string
  /** Drawn with an outline only. */
  isQuiet?: boolean
}

const UNKNOWN: Chip = { label: { en: '—', fr: '—' }, color: 'var(--text-secondary)', isQuiet: true }

const EMAIL_COHORTS: Record<EmailCohort, Chip> = {
  both: { label: { en: 'Both', fr: 'Les deux' }, color: 'var(--accent-green)', isQuiet: true },
  subscriber_only: { label: { en: 'Subscriber', fr: 'Abonné' }, color: 'var(--accent-blue)' },
  account_only: { label: { en: 'Account', fr: 'Compte' }, color: 'var(--accent-purple)' },
  suppressed: { label: { en: 'Suppressed', fr: 'Exclu' }, color: 'var(--accent-danger)' },
  resend_legacy: { label: { en: 'Resend legacy', fr: 'Resend (anciens)' }, color: 'var(--accent-amber)' },
}

const PROVIDER_STATUS: Record<NonNullable<EmailContactRow['resend_status']>, Chip> = {
  subscribed: { label: { en: 'On list', fr: 'Inscrit' }, color: 'var(--accent-green)' },
  unsubscribed: { label: { en: 'Opted out', fr: 'Désinscrit' }, color: 'var(--text-secondary)' },
}

// A newer backend may send a group that this panel doesn't know.
export const cohortChip = (cohort: EmailCohort): Chip => EMAIL_COHORTS[cohort] ?? UNKNOWN
export const statusChip = (status: EmailContactRow['resend_status']): Chip | undefined =>
  status ? PROVIDER_STATUS[status] : undefined

export const chipStyle = ({ color, isQuiet }: Chip): CSSProperties => ({
  padding: '1px 8px',
  border: `1px solid ${isQuiet ? `color-mix(in srgb, ${color} 50%, transparent)` : 'transparent'}`,
  background: isQuiet ? undefined : `color-mix(in srgb, ${color} 14%, transparent)`,
  color: accessibleTextColor(color),
})

/** The filters above the list, in this order. */
export const EMAIL_CONTACT_FILTERS: readonly [EmailCohort | 'all', Bilingual][] = [
  ['all', { en: 'All', fr: 'Tous' }],
  ['both', { en: 'Both', fr: 'Les deux' }],
  ['subscriber_only', { en: 'Subscriber only', fr: 'Abonné seul' }],
  ['account_only', { en: 'Account only', fr: 'Compte seul' }],
  ['suppressed', { en: 'Suppressed', fr: 'Exclu' }],
  ['resend_legacy', { en: 'Resend legacy', fr: 'Resend (anciens)' }],
]
