import type { ActiveAlertWire } from '../../data/wire/admin/badges'
import type { Bilingual } from '../../lib/bilingual'
import type { AdminTabKey } from './tabs'

export interface AdminCounts {
  alerts: readonly ActiveAlertWire[]
  feedback: { new: number; negativeNew: number }
  csvWaitlist: { waiting: number; oldestDays: number }
  dataSources: { pending: number; oldestDays: number }
  missionBlockers: number
}

export const NO_COUNTS: AdminCounts = {
  alerts: [],
  feedback: { new: 0, negativeNew: 0 },
  csvWaitlist: { waiting: 0, oldestDays: 0 },
  dataSources: { pending: 0, oldestDays: 0 },
  missionBlockers: 0,
}

export interface Badge {
  label: string
  severity: 'info' | 'warning' | 'urgent'
  tooltip: Bilingual
}

/** Alerts about these belong to the tab "Usage", all others to "Infrastructure". */
const USAGE_ALERT_KEYS = ['finnhub_calls', 'resend_daily', 'resend_monthly', 'supabase_db']

const LONG_WAIT_DAYS = 14
const LONG_WAITLIST = 30

const urgentIf = (isUrgent: boolean, otherwise: 'info' | 'warning' = 'info') =>
  isUrgent ? 'urgent' : otherwise

/** "5 waiting · oldest: 15d" */
const withAge = (days: number, en: string, fr: string): Bilingual =>
  days > 0 ? { en: `${en} · oldest: ${days}d`, fr: `${fr} · plus vieux\u00a0: ${days}\u00a0j` } : { en, fr }

function feedbackBadge({ new: unread, negativeNew: negative }: AdminCounts['feedback']): Badge | null {
  if (!(unread > 0)) return null
  if (!(negative > 0)) {
    return {
      label: String(unread),
      severity: 'info',
      tooltip: { en: `${unread} new`, fr: `${unread} nouveau${unread > 1 ? 'x' : ''}` },
    }
  }
  return {
    label: `${negative}/${unread}`,
    severity: 'urgent',
    tooltip: {
      en: `${negative} negative of ${unread} new`,
      fr: `${negative} négatif${negative > 1 ? 's' : ''} sur ${unread} nouveau${unread > 1 ? 'x' : ''}`,
    },
  }
}

function alertBadge(
  alerts: readonly ActiveAlertWire[],
  tooltip: (critical: number, warning: number) => Bilingual,
): Badge | null {
  const count = (level: string) => alerts.filter((alert) => alert.level === level).length
  const [critical, warning] = [count('critical'), count('warning')]
  return critical + warning > 0
    ? {
        label: String(critical + warning),
        severity: urgentIf(critical > 0, 'warning'),
        tooltip: tooltip(critical, warning),
      }
    : null
}

/** The numbers beside the names of the tabs. */
export function badgesOf(counts: AdminCounts): Partial<Record<AdminTabKey, Badge | null>> {
  const { alerts, csvWaitlist, dataSources, missionBlockers } = counts
  const isUsage = ({ service_key }: ActiveAlertWire) => USAGE_ALERT_KEYS.includes(service_key)
  return {
    feedback: feedbackBadge(counts.feedback),
    'mission-control':
      missionBlockers > 0
        ? {
            label: String(missionBlockers),
            severity: 'urgent',
            tooltip: {
              en: `${missionBlockers} blocker(s) — pending decisions + audit findings`,
              fr: `${missionBlockers} bloquant${missionBlockers > 1 ? 's' : ''} — décisions en attente + constatations d’audit`,
            },
          }
        : null,
    'csv-waitlist':
      csvWaitlist.waiting > 0
        ? {
            label: String(csvWaitlist.waiting),
            severity: urgentIf(
              csvWaitlist.oldestDays > LONG_WAIT_DAYS || csvWaitlist.waiting > LONG_WAITLIST,
            ),
            tooltip: withAge(
              csvWaitlist.oldestDays,
              `${csvWaitlist.waiting} waiting`,
              `${csvWaitlist.waiting} en attente`,
            ),
          }
        : null,
    'data-health':
      dataSources.pending > 0
        ? {
            label: String(dataSources.pending),
            severity: urgentIf(dataSources.oldestDays > LONG_WAIT_DAYS),
            tooltip: withAge(
              dataSources.oldestDays,
              `${dataSources.pending} pending approval`,
              `${dataSources.pending} en attente d’approbation`,
            ),
          }
        : null,
    infrastructure: alertBadge(
      alerts.filter((alert) => !isUsage(alert)),
      (critical, warning) => ({
        en: `${critical} critical, ${warning} warning`,
        fr: `${critical} critique${critical > 1 ? 's' : ''}, ${warning} avertissement${warning > 1 ? 's' : ''}`,
      }),
    ),
    usage: alertBadge(alerts.filter(isUsage), (critical, warning) => ({
      en: `${critical} service(s) over critical, ${warning} in warning`,
      fr: `${critical} service${critical > 1 ? 's' : ''} au seuil critique, ${warning} en avertissement`,
    })),
  }
}
