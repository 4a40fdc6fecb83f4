import { useState } from 'react'
import { useTexts } from '../../state/language/useTexts'
import { AdminTab } from '../kit/AdminTab'
import { Skeleton } from '../kit/Skeletons'
import { UploadResultsModal } from './automation/UploadResultsModal'
import { WeeklyCronToggle } from './automation/WeeklyCronToggle'
import { Banners } from './banners/Banners'
import './dataHealth.css'
import { CrossChecksList } from './crossChecks/CrossChecksList'
import { DataHealthTabs, type HealthView } from './crossChecks/DataHealthTabs'
import { SnapshotDiffModal } from './diff/SnapshotDiffModal'
import { HeaderActions } from './header/HeaderActions'
import { HowItWorks } from './header/HowItWorks'
import { RecentActivity } from './header/RecentActivity'
import { WindowsRunCommand } from './header/WindowsRunCommand'
import { SourceGroupList } from './list/SourceGroupList'
import { StatusFilterChips } from './list/StatusFilterChips'
import { type ListView, useListView } from './list/useListView'
import { ManualEntryModal } from './manualEntry/ManualEntryModal'
import { HandReviewedSources } from './sources/HandReviewedSources'
import type { SourceActions } from './sources/props'
import { SourcesReferenceTable } from './sources/SourcesReferenceTable'
import {
  approveSnapshot,
  markSourceReviewed,
  rejectSnapshot,
  revertSource,
  reviewDiff,
} from './state/decisions'
import { downloadFetchScript, downloadPatch, uploadBundle } from './state/files'
import type { Health } from './state/health'
import { cronLastRun, divergedChecks, type HealthState, isFetched, isRunning } from './state/healthState'
import { refreshSource } from './state/refresh'
import { useDataHealth } from './state/useDataHealth'
import { toggleWeeklyCron } from './state/weeklyCron'
import { SteadyArea } from './SteadyArea'
import { TEXTS } from './texts'

/** Are the figures of the law still right? What has changed at their sources, and what was approved. */
export function AdminDataHealth() {
  const text = useTexts(TEXTS)
  const { health, state } = useDataHealth()
  const [view, setView] = useState<HealthView>('sources')
  const list = useListView()
  const { sources, activity, isLoading } = state
  const fetched = sources.filter(isFetched)
  const localCount = sources.filter(({ localFetch }) => localFetch).length
  const hasSources = sources.length > 0
  const cron = state.isCronOn !== null && (hasSources || !isLoading) && (
    <WeeklyCronToggle
      isOn={state.isCronOn}
      lastRunMs={cronLastRun(state)}
      isSwitching={isRunning(state, 'cron')}
      onToggle={() => void toggleWeeklyCron(health)}
    />
  )
  return (
    <AdminTab
      title={text.title}
      intro={text.intro}
      actions={
        hasSources && (
          <div className="health-steady" data-loading={isLoading}>
            <HeaderActions health={health} state={state} />
          </div>
        )
      }
    >
      {localCount > 0 && <WindowsRunCommand />}
      <div className="health-steady" data-loading={isLoading}>
        {activity && <RecentActivity activity={activity} />}
        {hasSources && <StatusFilterChips sources={fetched} view={list} />}
      </div>
      <HowItWorks localCount={localCount} fetchedCount={fetched.length} />
      {state.isCronOn && cron}
      <Banners health={health} state={state} onShowChecks={() => setView('cross-validation')} />
      <SteadyArea isLoading={isLoading} isCovered={Boolean(state.entering ?? state.reviewing)}>
        {isLoading ? (
          <Placeholders />
        ) : (
          <>
            <DataHealthTabs
              view={view}
              onChange={setView}
              sourceCount={hasSources ? sources.length : null}
              checkCount={state.checks?.length ?? null}
              divergedCount={divergedChecks(state).length}
            />
            {view === 'sources' ? (
              <Sources health={health} state={state} list={list} />
            ) : (
              <CrossChecksList checks={state.checks} />
            )}
          </>
        )}
      </SteadyArea>
      <Dialogs health={health} state={state} />
      {state.isCronOn === false && cron}
    </AdminTab>
  )
}

interface PartProps {
  health: Health
  state: HealthState
}

function Sources({ health, state, list }: PartProps & { list: ListView }) {
  const reviewed = state.sources.filter((source) => !isFetched(source))
  return (
    <>
      <SourceGroupList state={state} actions={actionsOf(health)} view={list} />
      {reviewed.length > 0 && (
        <HandReviewedSources
          sources={reviewed}
          isSaving={(key) => isRunning(state, 'mark-reviewed', key)}
          onReviewed={(key) => void markSourceReviewed(health, key)}
        />
      )}
      {state.sources.length > 0 && <SourcesReferenceTable sources={state.sources} />}
    </>
  )
}

const actionsOf = (health: Health): SourceActions => ({
  refresh: (key) => void refreshSource(health, key),
  enterManually: (entering) => health.change({ entering }),
  reviewDiff: (source) => reviewDiff(health, source),
  downloadPatch: (source, snapshotId) => void downloadPatch(health, source, snapshotId),
  approve: (key, snapshotId) => void approveSnapshot(health, key, snapshotId),
  reject: (key, snapshotId) => void rejectSnapshot(health, key, snapshotId),
  revert: (key) => void revertSource(health, key),
  downloadScript: (key) => void downloadFetchScript(health, key),
  uploadBundle: (key) => void uploadBundle(health, key),
})

const Dialogs = ({ health, state: { reviewing, entering, upload } }: PartProps) => (
  <>
    {reviewing && <SnapshotDiffModal source={reviewing} onClose={() => health.change({ reviewing: null })} />}
    {entering && (
      <ManualEntryModal
        source={entering}
        onSaved={() => void health.load()}
        onClose={() => health.change({ entering: null })}
      />
    )}
    {upload && <UploadResultsModal upload={upload} onClose={() => health.change({ upload: null })} />}
  </>
)

function Placeholders() {
  const text = useTexts(TEXTS)
  return (
    <div role="status" aria-busy="true">
      <span className="sr-only">{text.loading}</span>
      {[1, 2, 3, 4].map((line) => (
        <Skeleton key={line} height={96} style={{ marginBottom: 8 }} />
      ))}
    </div>
  )
}
