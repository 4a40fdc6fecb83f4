import { TriangleAlert } from 'lucide-react'
import { useEffect, useId, useRef } from 'react'
import { createPortal } from 'react-dom'
import { haptic } from '../../services/hosts/haptics'
import { usePortalBackHandler } from '../../state/backStack/backStack'
import type { ConfirmRequest } from '../../state/questions/questions'
import { useScrollLock } from '../overlay/scroll'
import { useExit } from '../overlay/useExit'
import { useModalShell } from '../overlay/useModalShell'
import './dialog.css'
import { TEXTS } from './texts'

export const CONFIRM_EXIT_MS = 120

interface ConfirmDialogProps extends ConfirmRequest {
  open: boolean
  onConfirm: () => void
  onCancel: () => void
}

/** A question with one or two buttons. Its answer comes once it has left the screen. */
export function ConfirmDialog(props: ConfirmDialogProps) {
  const { open, title, message, tone = 'default', locale = 'en', hideCancel = false, zIndex } = props
  const text = TEXTS[locale]
  const id = useId()
  const confirmButton = useRef<HTMLButtonElement>(null)
  const cancelButton = useRef<HTMLButtonElement>(null)
  const { leaving, leave, cancel: dropExit } = useExit(CONFIRM_EXIT_MS)
  const shown = open || leaving

  const cancel = () => leave(props.onCancel)
  const confirm = () => {
    if (tone === 'danger' && !leaving) haptic('confirm')
    leave(props.onConfirm)
  }

  // The owner closed it during the animation: it has decided by itself.
  useEffect(() => {
    if (!open) dropExit()
  }, [open, dropExit])

  const initialFocus = tone === 'danger' && !hideCancel ? cancelButton : confirmButton
  const { dialogRef, backdropGuard } = useModalShell(shown, cancel, {
    initialFocus,
    onEnter(event) {
      const focused = document.activeElement
      const isOnControl = focused !== dialogRef.current && dialogRef.current?.contains(focused)
      if (isOnControl) return
      event.preventDefault()
      confirm()
    },
  })
  useScrollLock(shown)
  usePortalBackHandler(shown, cancel)

  if (!shown) return null
  return createPortal(
    <div
      className="confirm-backdrop"
      role="presentation"
      data-leaving={leaving}
      style={{ zIndex }}
      onClick={backdropGuard(cancel)}
    >
      <div
        ref={dialogRef}
        className="confirm-dialog"
        role="dialog"
        aria-modal="true"
        aria-labelledby={title ? `confirm-dialog-title-${id}` : undefined}
        aria-describedby={`confirm-dialog-desc-${id}`}
        tabIndex={-1}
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
            <p id={`confirm-dialog-desc-${id}`}>{message}</p>
          </div>
        </div>
        <div className="confirm-dialog__buttons" data-single={hideCancel}>
          {!hideCancel && (
            <button ref={cancelButton} type="button" className="confirm-dialog__button" onClick={cancel}>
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
      </div>
    </div>,
    document.body,
  )
}
