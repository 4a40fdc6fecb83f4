import { type MouseEvent, useEffect, useId, useRef, useState } from 'react'
import { WORKING_COPY_PATH } from '../../../data/buildSettings'
import { useTexts } from '../../../state/language/useTexts'
import { Button } from '../../../ui/button/Button'
import { DIALOG_EXIT_MS, DialogFrame } from '../../../ui/dialog/DialogFrame'
import { CheckboxField } from '../../../ui/fields/CheckboxField'
import { useClickGuard } from '../../../ui/overlay/clickGuard'
import { useModalShell } from '../../../ui/overlay/useModalShell'
import './promptDialog.css'
import type { PromptKind } from './promptWords'
import { TEXTS } from './texts'

const COPIED_MS = 2_000

function CopyPrompt({ prompt }: { prompt: string }) {
  const text = useTexts(TEXTS)
  const [isCopied, setIsCopied] = useState(false)
  const timer = useRef(0)
  useEffect(() => () => clearTimeout(timer.current), [])

  const copy = async () => {
    try {
      await navigator.clipboard.writeText(prompt)
    } catch {
      // The text can be selected by hand.
      return
    }
    setIsCopied(true)
    clearTimeout(timer.current)
    timer.current = window.setTimeout(() => setIsCopied(false), COPIED_MS)
  }
  return (
    <Button variant="primary" aria-live="polite" onClick={() => void copy()}>
      {isCopied ? text.copied : text.copy}
    </Button>
  )
}

interface PromptDialogProps {
  kind: PromptKind
  count: number
  prompt: string
  onMarkActed: () => void
  onClose: () => void
}

/** Shows the text for the coding assistant. Its records can be marked as done when the dialog is closed. */
export function PromptDialog({ kind, count, prompt, onMarkActed, onClose }: PromptDialogProps) {
  const text = useTexts(TEXTS)
  const titleId = useId()
  const [isMarking, setIsMarking] = useState(false)
  const { guard } = useClickGuard()
  // Escape and the phone's Back button close the dialog without marking anything.
  const shell = useModalShell(true, onClose, { exitMs: DIALOG_EXIT_MS, inertBackground: true })
  const finish = () =>
    shell.leave(() => {
      if (isMarking) onMarkActed()
      onClose()
    })
  const onBackdropClick = guard((event: MouseEvent) => {
    if (event.target === event.currentTarget) finish()
  })
  return (
    <DialogFrame shell={{ ...shell, onBackdropClick }} data-size="wide" aria-label={text.title}>
      <div className="mission-prompt">
        <h2 id={titleId}>
          {text.title} {count > 1 && <small>{text.selected(count)}</small>}
        </h2>
        <p>
          {text.pasteBefore}
          <code>{WORKING_COPY_PATH}</code>.
        </p>
        {/* Can take the focus, so that the arrow keys scroll it. */}
        <pre data-ph-mask="" tabIndex={0} role="region" aria-labelledby={titleId}>
          {prompt}
        </pre>
        <CheckboxField checked={isMarking} onChange={setIsMarking}>
          {text.mark[kind](count)}
        </CheckboxField>
        <div className="mission-prompt__buttons">
          <CopyPrompt prompt={prompt} />
          <Button onClick={finish}>{text.close}</Button>
        </div>
      </div>
    </DialogFrame>
  )
}
