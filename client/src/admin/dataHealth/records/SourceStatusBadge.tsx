import { CircleAlert, CircleCheck, Clock } from 'lucide-react'
import type { SourceStateWire } from '../../../data/wire/admin/dataSources'
import { bilingual } from '../../../lib/bilingual'
import { useTexts } from '../../../state/language/useTexts'
import { HealthChip } from './HealthChip'

const TEXTS = bilingual({
  never: { en: 'Never fetched', fr: 'Jamais récupéré' },
  failed: { en: 'Failed', fr: 'Échec' },
  pending: { en: 'Pending review', fr: 'En attente d’examen' },
  stale: { en: 'Stale', fr: 'Périmé' },
  ok: { en: 'Up to date', fr: 'À jour' },
})

interface SourceStatusBadgeProps {
  state: SourceStateWire | null | undefined
  stale: boolean
}

export function SourceStatusBadge({ state, stale }: SourceStatusBadgeProps) {
  const text = useTexts(TEXTS)
  if (!state) return <HealthChip>{text.never}</HealthChip>
  switch (state.status) {
    case 'failed':
      return (
        <HealthChip icon={CircleAlert} tone="pink">
          {text.failed}
        </HealthChip>
      )
    case 'pending':
      return (
        <HealthChip icon={Clock} tone="orange">
          {text.pending}
        </HealthChip>
      )
    case 'approved':
      return stale ? (
        <HealthChip icon={Clock} tone="orange">
          {text.stale}
        </HealthChip>
      ) : (
        <HealthChip icon={CircleCheck}>{text.ok}</HealthChip>
      )
    default:
      return <HealthChip>{state.status}</HealthChip>
  }
}
