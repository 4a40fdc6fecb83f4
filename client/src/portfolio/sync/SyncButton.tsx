import { Cloud, CloudOff, RefreshCw } from 'lucide-react'
import { useState } from 'react'
import { formatTime } from '../../lib/format'
import { useReachabilityDegraded } from '../../services/backend/reachability'
import { useAuth } from '../../state/auth/authContext'
import { useLanguage } from '../../state/language/LanguageProvider'
import { usePortfolio } from '../../state/portfolio/portfolioContext'
import { accessibleTextColor } from '../../ui/accessibleTextColor'
import './sync.css'
import { SyncSheet } from './SyncSheet'
import {
  formatRetryTime,
  syncDisplayState,
  syncHint,
  syncProblemTitle,
  syncStateColor,
  syncStatusLabel,
} from './syncStatus'

function SyncSign({ syncEnabled, isSyncing }: { syncEnabled: boolean; isSyncing: boolean }) {
  if (isSyncing) return <RefreshCw size={16} className="spinning" aria-hidden />
  return syncEnabled ? <Cloud size={16} aria-hidden /> : <CloudOff size={16} aria-hidden />
}

/** Shows whether the portfolios are safe in the cloud, and opens a sheet that tells what can be done about it. */
export function SyncButton({ isMobileLayout }: { isMobileLayout: boolean }) {
  const { language } = useLanguage()
  const { hasFeature } = useAuth()
  const { syncEnabled, syncStatus, lastSynced, portfolios, activePortfolioId } = usePortfolio()
  const isOffline = useReachabilityDegraded()
  const [isOpen, setIsOpen] = useState(false)

  const blockedUntil = portfolios.find(({ id }) => id === activePortfolioId)?.syncBlockedUntil ?? null
  const state = syncDisplayState({ syncEnabled, syncStatus, blockedUntil, isOffline })
  const retryTime = blockedUntil === null ? '' : formatRetryTime(blockedUntil, language)
  const syncedTime = lastSynced ? formatTime(lastSynced, language) : ''

  const problem = syncProblemTitle(state, language)
  // The label keeps its words while it slides shut.
  const [shownProblem, setShownProblem] = useState(problem)
  if (problem && problem !== shownProblem) setShownProblem(problem)

  return (
    <span className="sync-status">
      <button
        type="button"
        className="sync-button"
        data-off={!syncEnabled}
        style={{ color: accessibleTextColor(syncStateColor(state)) }}
        aria-label={syncStatusLabel(state, language, hasFeature('cloud_sync') ? retryTime : undefined)}
        aria-haspopup="dialog"
        onClick={() => setIsOpen(true)}
      >
        <SyncSign syncEnabled={syncEnabled} isSyncing={state === 'syncing'} />
        {isMobileLayout && (
          <span className="sync-button__label" data-shown={problem !== null} aria-hidden>
            {shownProblem}
          </span>
        )}
      </button>
      {!isMobileLayout && (
        <span className="sync-hint" aria-hidden>
          {syncHint(state, language, { retryTime, syncedTime })}
        </span>
      )}
      <SyncSheet open={isOpen} onClose={() => setIsOpen(false)} state={state} retryTime={retryTime} />
    </span>
  )
}
