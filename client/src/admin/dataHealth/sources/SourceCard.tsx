import { ChevronUp } from 'lucide-react'
import type { DataSourceWire } from '../../../data/wire/admin/dataSources'
import { formatNumber } from '../../../lib/format'
import { useLanguage } from '../../../state/language/LanguageProvider'
import '../../../ui/surface/surface.css'
import { ExternalLink } from '../../kit/ExternalLink'
import { formatTimeAgo } from '../records/formatTimeAgo'
import { SourceStatusBadge } from '../records/SourceStatusBadge'
import type { DeployEnvironment } from '../state/healthState'
import { DeployPromptPanel } from './DeployPromptPanel'
import type { SourceActions, SourceJobs } from './props'
import { SourceButtons } from './SourceButtons'
import './sources.css'
import { TEXTS } from './texts'
import { useHandover } from './useHandover'

export interface SourceCardProps {
  source: DataSourceWire
  /** The environment that the prompts for a deploy name. */
  environment: DeployEnvironment
  jobs: SourceJobs
  actions: SourceActions
  /** Only set for a source that is up to date. */
  onCollapse?: () => void
}

/** All about a source, and everything that can be done with it as it stands. */
export function SourceCard({ source, environment, jobs, actions, onCollapse }: SourceCardProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { state } = source
  const diffSummary = state?.status === 'pending' && state.summary?.diffSummary
  const error = state?.status === 'failed' && state.error_message
  return (
    <article className="surface-flat health-card">
      <SourceHead source={source} onCollapse={onCollapse} />
      <SourceButtons source={source} jobs={jobs} actions={actions} />
      {diffSummary && (
        <p className="health-card__box" data-tone={state.diff_vs_live?.summary.safe ? 'green' : 'orange'}>
          {diffSummary}
        </p>
      )}
      {error && (
        <p className="health-card__box" data-tone="pink">
          <strong>{text.error}</strong> {error}
        </p>
      )}
      {state?.status === 'approved' && <DeployPromptPanel sourceKey={source.key} environment={environment} />}
    </article>
  )
}

function SourceHead({ source, onCollapse }: Pick<SourceCardProps, 'source' | 'onCollapse'>) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { button, handOver } = useHandover(source.key)
  const { state, stale, sourceName, sourceUrl } = source
  const fetchedBy = state?.last_fetched_by
  const { latestYear, cellCount } = state?.summary ?? {}
  return (
    <header className="health-card__head">
      {onCollapse && (
        <button
          ref={button}
          type="button"
          className="health-cover"
          aria-label={text.collapse}
          aria-expanded
          onClick={() => {
            handOver()
            onCollapse()
          }}
        />
      )}
      <div className="health-card__title">
        <h3>{language === 'fr' ? source.labelFr : source.label}</h3>
        <SourceStatusBadge state={state} stale={stale} />
        {onCollapse && <ChevronUp size={16} aria-hidden />}
      </div>
      <p>
        <ExternalLink href={sourceUrl} title={sourceUrl}>
          {sourceName}
        </ExternalLink>
      </p>
      <p className="health-card__facts">
        <span>
          {text.lastFetched}
          {formatTimeAgo(state?.last_fetched_at, language)}
          {fetchedBy && ` (${fetchedBy.startsWith('admin:') ? text.manual : fetchedBy})`}
        </span>
        {latestYear && (
          <span>
            {text.latestYear}
            {latestYear}
          </span>
        )}
        {Boolean(cellCount) && (
          <span>
            {text.cells}
            {formatNumber(cellCount ?? 0, language)}
          </span>
        )}
      </p>
    </header>
  )
}
