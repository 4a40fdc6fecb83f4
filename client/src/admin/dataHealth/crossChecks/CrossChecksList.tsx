import { Info } from 'lucide-react'
import type { CrossCheckWire } from '../../../data/wire/admin/dataSources'
import { useTexts } from '../../../state/language/useTexts'
import { CrossCheckCard } from './CrossCheckCard'
import './crossChecks.css'
import { TEXTS } from './texts'

export interface CrossChecksListProps {
  /** Null while they could not be loaded. */
  checks: readonly CrossCheckWire[] | null
}

export function CrossChecksList({ checks }: CrossChecksListProps) {
  const text = useTexts(TEXTS)
  if (!checks || checks.length === 0) {
    return <p className="health-checks__none">{checks ? text.none : text.notLoaded}</p>
  }
  return (
    <div className="health-checks">
      <p className="health-checks__note">
        <Info size={16} aria-hidden />
        {text.note}
      </p>
      {checks.map((check) => (
        <CrossCheckCard key={check.id} check={check} />
      ))}
    </div>
  )
}
