import { TriangleAlert } from 'lucide-react'
import { useTexts } from '../../../state/language/useTexts'
import '../../kit/views.css'
import './crossChecks.css'
import { TEXTS } from './texts'

export type HealthView = 'sources' | 'cross-validation'

export interface DataHealthTabsProps {
  view: HealthView
  onChange: (view: HealthView) => void
  /** Null as long as they could not be loaded. */
  sourceCount: number | null
  checkCount: number | null
  divergedCount: number
}

export function DataHealthTabs(props: DataHealthTabsProps) {
  const { view, onChange, sourceCount, checkCount, divergedCount } = props
  const text = useTexts(TEXTS)
  return (
    <div className="admin-views health-views">
      <button type="button" aria-pressed={view === 'sources'} onClick={() => onChange('sources')}>
        {text.sources} {sourceCount !== null && <small>({sourceCount})</small>}
      </button>
      <button
        type="button"
        aria-pressed={view === 'cross-validation'}
        onClick={() => onChange('cross-validation')}
      >
        {text.checks} {checkCount !== null && <small data-diverged={divergedCount > 0}>({checkCount})</small>}
        {divergedCount > 0 && <TriangleAlert size={14} aria-hidden />}
      </button>
    </div>
  )
}
