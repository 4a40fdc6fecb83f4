import { RefreshCw } from 'lucide-react'
import type { DataSourceWire } from '../../../data/wire/admin/dataSources'
import { useTexts } from '../../../state/language/useTexts'
import { Button } from '../../../ui/button/Button'
import type { SourceActions, SourceJobs } from './props'
import './sources.css'
import { TEXTS } from './texts'

interface SourceButtonsProps {
  source: DataSourceWire
  jobs: SourceJobs
  actions: SourceActions
}

/** The actions that are possible in a source's present state. */
export function SourceButtons({ source, jobs, actions }: SourceButtonsProps) {
  const text = useTexts(TEXTS)
  const { key, state, localFetch, revertable } = source
  const isDeciding = jobs.isApproving || jobs.isRejecting
  const pendingId = state?.status === 'pending' ? state.latest_snapshot_id : null
  return (
    <div className="health-card__buttons">
      <Button size="sm" disabled={jobs.isRefreshing} onClick={() => actions.refresh(key)}>
        <RefreshCw size={14} className={jobs.isRefreshing ? 'spinning' : undefined} aria-hidden />
        {jobs.isRefreshing ? text.refreshing : text.refresh}
      </Button>
      <Button
        size="sm"
        variant={state?.status === 'failed' ? 'primary' : 'ghost'}
        title={text.enterTitle}
        onClick={() => actions.enterManually(source)}
      >
        {text.enter}
      </Button>
      {localFetch && (
        <>
          <Button
            size="sm"
            title={text.scriptTitle}
            disabled={jobs.isDownloading}
            onClick={() => actions.downloadScript(key)}
          >
            {jobs.isDownloading ? text.preparing : text.script}
          </Button>
          <Button
            size="sm"
            title={text.uploadTitle}
            disabled={jobs.isUploading}
            onClick={() => actions.uploadBundle(key)}
          >
            {jobs.isUploading ? text.processing : text.upload}
          </Button>
        </>
      )}
      {pendingId && <PendingButtons source={source} jobs={jobs} actions={actions} snapshotId={pendingId} />}
      {revertable && (
        <Button
          size="sm"
          title={text.revertTitle}
          disabled={jobs.isReverting || isDeciding}
          onClick={() => actions.revert(key)}
        >
          {jobs.isReverting ? text.reverting : text.revert}
        </Button>
      )}
    </div>
  )
}

/** For a copy that waits for approval: its changes can be viewed before the decision. */
function PendingButtons(props: SourceButtonsProps & { snapshotId: string }) {
  const { source, jobs, actions, snapshotId } = props
  const text = useTexts(TEXTS)
  const isDeciding = jobs.isApproving || jobs.isRejecting
  return (
    <>
      <Button size="sm" onClick={() => actions.reviewDiff(source)}>
        {text.review}
      </Button>
      {source.hasPatch && (
        <Button size="sm" onClick={() => actions.downloadPatch(source, snapshotId)}>
          {text.patch}
        </Button>
      )}
      <Button
        size="sm"
        variant="primary"
        disabled={isDeciding}
        onClick={() => actions.approve(source.key, snapshotId)}
      >
        {jobs.isApproving ? text.approving : text.approve}
      </Button>
      <Button
        size="sm"
        variant="danger"
        title={text.rejectTitle}
        disabled={isDeciding}
        onClick={() => actions.reject(source.key, snapshotId)}
      >
        {jobs.isRejecting ? text.rejecting : text.reject}
      </Button>
    </>
  )
}
