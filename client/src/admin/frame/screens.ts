import { onDemand, type OnDemandComponent } from '../../lib/onDemand'
import type { AdminTabKey } from './tabs'

type Screen = OnDemandComponent<Record<never, never>>

/** What each tab shows. The menu leaves out a tab without a screen. */
export const ADMIN_SCREENS: Partial<Record<AdminTabKey, Screen>> = {
  control: onDemand(async () => (await import('../control/AdminControlCenter')).AdminControlCenter),
  'mission-control': onDemand(
    async () => (await import('../mission/AdminMissionControl')).AdminMissionControl,
  ),
  users: onDemand(async () => (await import('../users/AdminUsers')).AdminUsers),
  audit: onDemand(async () => (await import('../audit/AdminAuditLog')).AdminAuditLog),
  notifications: onDemand(
    async () => (await import('../notifications/AdminNotifications')).AdminNotifications,
  ),
  'csv-waitlist': onDemand(async () => (await import('../waitlist/AdminWaitlist')).AdminWaitlist),
  emails: onDemand(async () => (await import('../emails/AdminEmails')).AdminEmails),
  'email-templates': onDemand(
    async () => (await import('../emailTemplates/AdminEmailTemplates')).AdminEmailTemplates,
  ),
  feedback: onDemand(async () => (await import('../feedback/AdminFeedback')).AdminFeedback),
  dashboard: onDemand(async () => (await import('../dashboard/AdminDashboard')).AdminDashboard),
  infrastructure: onDemand(
    async () => (await import('../infrastructure/AdminInfrastructure')).AdminInfrastructure,
  ),
  performance: onDemand(async () => (await import('../performance/AdminPerformance')).AdminPerformance),
  usage: onDemand(async () => (await import('../usage/AdminUsage')).AdminUsage),
  features: onDemand(async () => (await import('../features/AdminFeatureFlags')).AdminFeatureFlags),
  'data-health': onDemand(async () => (await import('../dataHealth/AdminDataHealth')).AdminDataHealth),
}
