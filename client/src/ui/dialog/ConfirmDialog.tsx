import { TriangleAlert } from 'lucide-react'
import { useId, useRef } from 'react'
import { haptic } from '../../services/hosts/haptics'
import type { ConfirmRequest } from '../../state/questions/questions'
import { useModalShell } from '../overlay/useModalShell'
import { DIALOG_EXIT_MS, DialogFrame } from './DialogFrame'
import './dialog.css'
import { TEXTS } from './texts'

interface ConfirmDialogProps extends ConfirmRequest {
  open: boolean
  onConfirm: () => void
  onCancel: () => void
  /** Called for Escape, Back or a click outside. Without it, these work like the cancelling button. */
  onDismiss?: () => void
}

/** A question with one or two buttons. The answer is passed on once the dialog has disappeared. */
export function ConfirmDialog(props: ConfirmDialogProps) {
  const { open, title, message, tone = 'default', locale = 'en', hideCancel = false, zIndex } = props
  const text = TEXTS[locale]
  const id = useId()
  const confirmButton = useRef<HTMLButtonElement>(null)
  const cancelButton = useRef<HTMLButtonElement>(null)

  const shell = useModalShell(open, props.onDismiss ?? props.onCancel, {
    exitMs: DIALOG_EXIT_MS,
    initialFocus: tone === 'danger' && !hideCancel ? cancelButton : confirmButton,
    onEnter(event) {
      const focused = document.activeElement
      const panel = shell.dialogRef.current
      const isOnControl = focused !== panel && panel?.contains(focused)
      if (isOnControl) return
      event.preventDefault()
      confirm()
    },
  })
  const confirm = () => {
    if (tone === 'danger' && !shell.leaving) haptic('confirm')
    shell.leave(props.onConfirm)
  }

  if (!open) return null
  return (
    <DialogFrame
      shell={shell}
      zIndex={zIndex}
      className="confirm-dialog"
      aria-labelledby={title ? `confirm-dialog-title-${id}` : undefined}
      aria-describedby={`confirm-dialog-desc-${id}`}
      data-tone={tone}
    >
      <div className="confirm-dialog__body">
        {tone !== 'default' && (
          <span className="confirm-dialog__badge">
            <TriangleAlert size={18} aria-hidden />
          </span>
        )}
        <div>
          {title && <h2 id={`confirm-dialog-title-${id}`}>{title}</h2>}
          <p id={`confirm-dialog-desc-${id}`} data-ph-mask="words">
            {message}
          </p>
        </div>
      </div>
      <div className="confirm-dialog__buttons" data-single={hideCancel}>
        {!hideCancel && (
          <button
            ref={cancelButton}
            type="button"
            className="confirm-dialog__button"
            onClick={() => shell.leave(props.onCancel)}
          >
            {props.cancelLabel ?? text.cancel}
          </button>
        )}
        <button
          ref={confirmButton}
          type="button"
          className="confirm-dialog__button confirm-dialog__button--confirm"
          data-filled={tone === 'default' || hideCancel}
          onClick={confirm}
        >
          {props.confirmLabel ?? (hideCancel ? 'OK' : text.confirm)}
        </button>
      </div>
    </DialogFrame>
  )
}
