import type { ComponentProps } from 'react'
import { createPortal } from 'react-dom'
import type { useModalShell } from '../overlay/useModalShell'
import './dialog.css'

export const DIALOG_EXIT_MS = 120

interface DialogFrameProps extends ComponentProps<'div'> {
  shell: ReturnType<typeof useModalShell>
  zIndex?: number
}

/** The panel in the middle of the window, and the dark layer over the page. Render it only while the shell is open. */
export function DialogFrame({ shell, zIndex, className = '', children, ...panel }: DialogFrameProps) {
  const { dialogRef, leaving, onBackdropClick } = shell
  return createPortal(
    <div
      className="dialog-backdrop"
      role="presentation"
      data-leaving={leaving}
      style={{ zIndex }}
      onClick={onBackdropClick}
    >
      <div
        {...panel}
        ref={dialogRef}
        className={`dialog ${className}`.trimEnd()}
        role="dialog"
        aria-modal="true"
        tabIndex={-1}
      >
        {children}
      </div>
    </div>,
    document.body,
  )
}
