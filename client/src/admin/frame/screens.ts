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
  features: onDemand(async () => (await import('../features/AdminFeatureFlags')).AdminFeatureFlags),
  'data-health': onDemand(async () => (await import('../dataHealth/AdminDataHealth')).AdminDataHealth),
}
