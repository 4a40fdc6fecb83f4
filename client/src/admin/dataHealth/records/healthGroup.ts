import type { DataSourceWire } from '../../../data/wire/admin/dataSources'
import type { Language } from '../../../lib/language'

/** In order: what an operator has to look at first comes first. */
export const HEALTH_GROUPS = ['failed', 'pending', 'attention', 'ok'] as const
export type HealthGroup = (typeof HEALTH_GROUPS)[number]

export function healthGroupOf({ state, stale }: Pick<DataSourceWire, 'state' | 'stale'>): HealthGroup {
  if (state?.status === 'failed') return 'failed'
  if (state?.status === 'pending') return 'pending'
  return !state || stale ? 'attention' : 'ok'
}

/** The name for lists; a source without one goes by its key. */
export const sourceLabel = ({ key, label, labelFr }: DataSourceWire, language: Language) =>
  (language === 'fr' ? labelFr : label) || key
