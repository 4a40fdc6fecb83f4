import { ClipboardCopy, Download, RefreshCw, Upload } from 'lucide-react'
import { useEffect, useRef, useState } from 'react'
import { useTexts } from '../../../state/language/useTexts'
import { Button } from '../../../ui/button/Button'
import { downloadFetchScript, uploadBundle } from '../state/files'
import type { Health } from '../state/health'
import { ALL, deployPrompts, type HealthState, isApproved, isFetched, isRunning } from '../state/healthState'
import { refreshAllSources } from '../state/refresh'
import { TEXTS } from './texts'

const COPIED_MS = 1_800

interface HeaderActionsProps {
  health: Health
  state: HealthState
}

/** Actions for all sources together. */
export function HeaderActions({ health, state }: HeaderActionsProps) {
  const text = useTexts(TEXTS)
  const { sources, refreshAll } = state
  const localCount = sources.filter(({ localFetch }) => localFetch).length
  return (
    <>
      {localCount > 0 && (
        <>
          <Button
            size="sm"
            title={text.downloadTitle(localCount)}
            disabled={isRunning(state, 'script')}
            onClick={() => void downloadFetchScript(health)}
          >
            <Download size={14} aria-hidden />
            {isRunning(state, 'script', ALL) ? text.preparing : text.download(localCount)}
          </Button>
          <Button
            size="sm"
            title={text.uploadTitle}
            disabled={isRunning(state, 'upload')}
            onClick={() => void uploadBundle(health)}
          >
            <Upload size={14} aria-hidden />
            {isRunning(state, 'upload', ALL) ? text.processing : text.upload}
          </Button>
        </>
      )}
      {sources.some(isApproved) && <CopyPromptsButton health={health} state={state} />}
      <Button
        size="sm"
        variant="primary"
        title={text.refreshTitle}
        disabled={refreshAll !== null || isRunning(state, 'refresh')}
        onClick={() => void refreshAllSources(health)}
      >
        <RefreshCw size={14} aria-hidden className={refreshAll ? 'spinning' : undefined} />
        {refreshAll
          ? text.refreshing(refreshAll.done, refreshAll.total)
          : text.refresh(sources.filter(isFetched).length)}
      </Button>
    </>
  )
}

function CopyPromptsButton({ health, state }: HeaderActionsProps) {
  const text = useTexts(TEXTS)
  const [isCopied, setIsCopied] = useState(false)
  const timer = useRef(0)
  useEffect(() => () => clearTimeout(timer.current), [])

  const keys = state.sources.filter(isApproved).map(({ key }) => key)
  async function copy() {
    try {
      await navigator.clipboard.writeText(deployPrompts(keys, state.environment ?? 'dev'))
    } catch {
      return health.fail(text.clipboardBlocked)
    }
    setIsCopied(true)
    clearTimeout(timer.current)
    timer.current = window.setTimeout(() => setIsCopied(false), COPIED_MS)
  }
  return (
    <Button size="sm" title={text.promptsTitle} onClick={() => void copy()}>
      <ClipboardCopy size={14} aria-hidden />
      <span aria-live="polite">{isCopied ? text.promptsCopied : text.prompts(keys.length)}</span>
    </Button>
  )
}
