import { CircleCheck } from 'lucide-react'
import { useLayoutEffect, useRef } from 'react'
import { useTexts } from '../../../state/language/useTexts'
import { Button } from '../../../ui/button/Button'
import { ErrorState } from '../../kit/states'
import './manualEntry.css'
import type { Problem } from './problems'
import { TEXTS } from './texts'
import type { ManualSave } from './useManualSave'

interface ManualEntryFooterProps {
  save: ManualSave
  /** Errors that have to be corrected first. */
  problems: readonly Problem[]
  canSubmit?: boolean
  onSubmit: () => void
  onCancel: () => void
}

/** The two buttons of both forms, and over them what came of the last press. */
export function ManualEntryFooter(props: ManualEntryFooterProps) {
  const { save, problems, canSubmit = true, onSubmit, onCancel } = props
  const text = useTexts(TEXTS)
  const { isSaving, isSaved, error } = save
  const footer = useRef<HTMLDivElement>(null)
  const hasNews = problems.length > 0 || error !== null || isSaved
  useLayoutEffect(() => {
    if (hasNews) footer.current?.scrollIntoView({ block: 'nearest' })
  }, [hasNews])
  return (
    <div ref={footer} className="health-entry__footer">
      {problems.length > 0 && (
        <ErrorState title={text.notSent} message={problems.map(({ message }) => message).join('\n')} />
      )}
      {problems.length === 0 && error && <ErrorState message={error} />}
      <p role="status">
        {isSaved && (
          <>
            <CircleCheck size={16} aria-hidden />
            {text.saved}
          </>
        )}
      </p>
      <div className="health-entry__buttons">
        <Button disabled={isSaving} onClick={onCancel}>
          {text.cancel}
        </Button>
        <Button variant="primary" disabled={isSaving || !canSubmit} onClick={onSubmit}>
          {isSaving ? text.saving : text.save}
        </Button>
      </div>
    </div>
  )
}
