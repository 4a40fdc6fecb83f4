import type { ServiceStatus } from '../../../data/wire/admin/infrastructure'
import type { Bilingual } from '../../../lib/bilingual'

/** The label of each status. `isLoud` marks those that an operator has to look at. */
export const SERVICE_STATUS_STYLES: Record<ServiceStatus, { label: Bilingual; isLoud: boolean }> = {
  ok: { label: { en: 'Healthy', fr: 'Sain' }, isLoud: false },
  warning: { label: { en: 'Warning', fr: 'Avertissement' }, isLoud: true },
  critical: { label: { en: 'Critical', fr: 'Critique' }, isLoud: true },
  unknown: { label: { en: 'No data', fr: 'Aucune donnée' }, isLoud: false },
  unconfigured: { label: { en: 'Not configured', fr: 'Non configuré' }, isLoud: false },
}

export const knownStatus = (status: string | null | undefined): ServiceStatus =>
  status && Object.hasOwn(SERVICE_STATUS_STYLES, status) ? (status as ServiceStatus) : 'unknown'
