import { useRef } from 'react'
import { useTexts } from '../../../state/language/useTexts'
import { MissionCard } from '../cards/MissionCard'
import type { TriageKind, TriageRecord } from './triageKind'
import { TriageList } from './TriageList'
import { useFilters } from './useFilters'
import type { ShownList } from './useTriage'

interface TriageCardProps<T extends TriageRecord> {
  kind: TriageKind<T>
  /** Shows what is decided, in place of what waits. */
  isArchive: boolean
}

/** One of the two lists that operators decide on. Its filters stay when the other view is opened, and nothing else. */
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
