import { RotateCw, TriangleAlert } from 'lucide-react'
import { DEV_ADMIN_URL } from '../../../data/buildSettings'
import { useTexts } from '../../../state/language/useTexts'
import { Button } from '../../../ui/button/Button'
import { ExternalLink } from '../../kit/ExternalLink'
import { approveAllUnchanged, mayApproveAll } from '../state/decisions'
import type { Health } from '../state/health'
import { ALL, divergedChecks, type HealthState, isRunning, isUnchangedPending } from '../state/healthState'
import './banners.css'
import { TEXTS } from './texts'

/** Failures after which another try may help. */
const PASSING_STAGES = ['fetch', 'rpc', 'persist', 'unzip']

interface BannersProps {
  health: Health
  state: HealthState
  onShowChecks: () => void
}

/** What an operator has to know before they approve anything. */
export function Banners({ health, state, onShowChecks }: BannersProps) {
  const text = useTexts(TEXTS)
  const divergedCount = divergedChecks(state).length
  return (
    <>
      {divergedCount > 0 && (
        <button type="button" className="health-banner" data-tone="orange" onClick={onShowChecks}>
          <TriangleAlert size={16} aria-hidden />
          <span>{text.diverged(divergedCount)}</span>
        </button>
      )}
      <UnchangedBar health={health} state={state} />
      <Alerts health={health} state={state} />
    </>
  )
}

/** These stay in sight: what failed may have been pressed far down the page. */
function Alerts({ health, state: { error, environment, sources } }: Omit<BannersProps, 'onShowChecks'>) {
  const text = useTexts(TEXTS)
  if (!error && environment !== 'prod') return null
  return (
    <div className="health-alerts">
      {environment === 'prod' && (
        <div className="health-banner" data-tone="pink">
          <TriangleAlert size={16} aria-hidden />
          <div>
            <strong>{text.onProd}</strong>
            <p>
              {text.prodBefore}
              <ExternalLink href={DEV_ADMIN_URL}>{text.devAdmin}</ExternalLink>.
            </p>
          </div>
        </div>
      )}
      {error && (
        <div className="health-banner" data-tone="pink" role="alert">
          <TriangleAlert size={16} aria-hidden />
          <div>
            {error.stage && <strong>{text.failedAt(error.stage)} </strong>}
            {error.message}
            {error.stage && PASSING_STAGES.includes(error.stage) && <p>{text.retryHint}</p>}
          </div>
          {sources.length === 0 && (
            <Button size="sm" onClick={() => void health.load()}>
              <RotateCw size={14} aria-hidden />
              {text.retry}
            </Button>
          )}
        </div>
      )}
    </div>
  )
}

function UnchangedBar({ health, state }: Omit<BannersProps, 'onShowChecks'>) {
  const text = useTexts(TEXTS)
  const count = state.sources.filter(isUnchangedPending).length
  if (count === 0) return null
  const isApproving = isRunning(state, 'approve', ALL)
  const mayApprove = mayApproveAll(state)
  const obstacle = divergedChecks(state).length > 0 ? text.resolveFirst : text.checksUnknown
  return (
    <div className="health-banner">
      <span>{text.unchanged(count)}</span>
      <Button
        size="sm"
        variant="primary"
        title={mayApprove ? undefined : obstacle}
        disabled={isApproving || !mayApprove}
        onClick={() => void approveAllUnchanged(health)}
      >
        {isApproving ? text.approving : text.approveAll(count)}
      </Button>
    </div>
  )
}
