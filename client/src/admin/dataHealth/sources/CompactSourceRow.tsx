import { ChevronRight, PencilLine, RefreshCw, Undo2 } from 'lucide-react'
import type { DataSourceWire } from '../../../data/wire/admin/dataSources'
import { formatNumber } from '../../../lib/format'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { Button } from '../../../ui/button/Button'
import '../../../ui/surface/surface.css'
import { formatTimeAgo } from '../records/formatTimeAgo'
import { sourceLabel } from '../records/healthGroup'
import type { SourceActions, SourceJobs } from './props'
import './sources.css'
import { TEXTS } from './texts'
import { useHandover } from './useHandover'

export interface CompactSourceRowProps {
  source: DataSourceWire
  /** The row's index in the visible list. */
  position: number
  jobs: SourceJobs
  actions: SourceActions
  onExpand: () => void
}

/** Rows appear one after the other, but all those after this one appear together with it. */
const LAST_STAGGERED = 30
const STAGGER_MS = 24

/** A source that is up to date, in a single line. Pressing the line opens its card. */
export function CompactSourceRow({ source, position, jobs, actions, onExpand }: CompactSourceRowProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { button, handOver } = useHandover(source.key)
  const name = sourceLabel(source, language)
  const { summary, last_fetched_at: fetchedAt } = source.state ?? {}
  const details = [
    summary?.latestYear,
    summary?.cellCount != null && text.cellCount(formatNumber(summary.cellCount, language)),
    fetchedAt && formatTimeAgo(fetchedAt, language),
  ].filter(Boolean)
  return (
    <div
      className="surface-flat health-row"
      style={{ animationDelay: `${Math.min(position, LAST_STAGGERED) * STAGGER_MS}ms` }}
    >
      <button
        ref={button}
        type="button"
        className="health-cover"
        aria-label={text.expand(name)}
        aria-expanded={false}
        onClick={() => {
          handOver()
          onExpand()
        }}
      />
      <span className="health-row__dot" />
      <span className="health-row__name">{name}</span>
      <span className="health-row__details">{details.join(' · ')}</span>
      <span className="health-row__buttons">
        <Button
          size="sm"
          iconOnly
          aria-label={text.refreshOne(name)}
          title={text.refreshOneTitle}
          disabled={jobs.isRefreshing}
          onClick={() => actions.refresh(source.key)}
        >
          <RefreshCw size={14} className={jobs.isRefreshing ? 'spinning' : undefined} aria-hidden />
        </Button>
        <Button
          size="sm"
          iconOnly
          aria-label={text.enterOne(name)}
          title={text.enterOneTitle}
          onClick={() => actions.enterManually(source)}
        >
          <PencilLine size={14} aria-hidden />
        </Button>
        {source.revertable && (
          <Button
            size="sm"
            iconOnly
            aria-label={text.revertOne(name)}
            title={text.revertOneTitle}
            disabled={jobs.isReverting}
            onClick={() => actions.revert(source.key)}
          >
            <Undo2 size={14} aria-hidden />
          </Button>
        )}
      </span>
      <ChevronRight size={16} aria-hidden />
    </div>
  )
}
