import { CircleCheck, Clock, ExternalLink as LeavesSign, TriangleAlert } from 'lucide-react'
import type { DataSourceWire } from '../../../data/wire/admin/dataSources'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { useTexts } from '../../../state/language/useTexts'
import { Button } from '../../../ui/button/Button'
import '../../../ui/surface/surface.css'
import { ExternalLink } from '../../kit/ExternalLink'
import { formatTimeAgo } from '../records/formatTimeAgo'
import { HealthChip } from '../records/HealthChip'
import { sourceLabel } from '../records/healthGroup'
import { monitorStats } from './monitorStats'
import './sources.css'
import { REVIEW_TEXTS } from './texts'

export interface HandReviewedSourcesProps {
  sources: readonly DataSourceWire[]
  isSaving: (key: string) => boolean
  onReviewed: (key: string) => void
}

/** Figures that can't be fetched by a program: an operator compares them with the official page from time to time. */
export function HandReviewedSources({ sources, isSaving, onReviewed }: HandReviewedSourcesProps) {
  const text = useTexts(REVIEW_TEXTS)
  return (
    <section className="health-reviewed">
      <h2>{text.title}</h2>
      <p>{text.note}</p>
      {sources.map((source) => (
        <HandReviewedSourceCard
          key={source.key}
          source={source}
          isSaving={isSaving(source.key)}
          onReviewed={() => onReviewed(source.key)}
        />
      ))}
    </section>
  )
}

interface HandReviewedSourceCardProps {
  source: DataSourceWire
  isSaving: boolean
  onReviewed: () => void
}

function HandReviewedSourceCard({ source, isSaving, onReviewed }: HandReviewedSourceCardProps) {
  const { language } = useLanguage()
  const text = REVIEW_TEXTS[language]
  const { sourceUrl, monitorValues, stalenessThresholdDays } = source
  const reviewedAt = source.state?.last_fetched_at
  return (
    <article className="surface-flat health-card">
      <header className="health-card__head">
        <div className="health-card__title">
          <h3>{sourceLabel(source, language)}</h3>
          <ReviewChip source={source} />
        </div>
        <p>
          {reviewedAt ? `${text.reviewed} ${formatTimeAgo(reviewedAt, language)}` : text.never}
          {` · ${text.interval(stalenessThresholdDays)}`}
        </p>
      </header>
      {monitorValues && (
        <dl className="health-stats">
          {monitorStats(monitorValues, language).map(([label, value]) => (
            <div key={label}>
              <dt>{label}</dt>
              <dd>{value}</dd>
            </div>
          ))}
        </dl>
      )}
      <footer className="health-card__foot">
        {sourceUrl && (
          <ExternalLink href={sourceUrl}>
            {text.openPage} <LeavesSign size={12} aria-hidden />
          </ExternalLink>
        )}
        <Button size="sm" title={text.markTitle} disabled={isSaving} onClick={onReviewed}>
          {isSaving ? text.saving : text.mark}
        </Button>
      </footer>
    </article>
  )
}

function ReviewChip({ source: { state, stale } }: { source: DataSourceWire }) {
  const text = useTexts(REVIEW_TEXTS)
  if (state && !stale) return <HealthChip icon={CircleCheck}>{text.reviewed}</HealthChip>
  return (
    <HealthChip icon={state ? Clock : TriangleAlert} tone="orange">
      {state ? text.overdue : text.never}
    </HealthChip>
  )
}
