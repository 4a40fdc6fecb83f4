import { useRef } from 'react'
import { useTexts } from '../../../state/language/useTexts'
import { MissionCard } from '../cards/MissionCard'
import type { TriageKind, TriageRecord } from './triageKind'
import { TriageList } from './TriageList'
import { useFilters } from './useFilters'
import type { ShownList } from './useTriage'

interface TriageCardProps<T extends TriageRecord> {
  kind: TriageKind<T>
  /** True to show decided records, false for those that wait. */
  isArchive: boolean
}

/** One of the two lists that operators decide on. When the other view is opened, only the filters stay. */
export function TriageCard<T extends TriageRecord>({ kind, isArchive }: TriageCardProps<T>) {
  const text = useTexts(kind.texts)
  const filters = useFilters(kind.filterKeys, kind.firstSeverity)
  const shownRef = useRef<ShownList>({ reload: () => {}, records: [] })
  const { title, subtitle } = isArchive ? text.archive : text.waiting
  return (
    <MissionCard width="hero" icon={kind.icon} title={title} subtitle={subtitle} help={text.help}>
      <TriageList
        key={String(isArchive)}
        kind={kind}
        isArchive={isArchive}
        filters={filters}
        shownRef={shownRef}
      />
    </MissionCard>
  )
}
