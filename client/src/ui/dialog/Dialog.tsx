import { type ReactNode, type RefObject, useId } from 'react'
import { useTexts } from '../../state/language/useTexts'
import { CloseButton } from '../overlay/CloseButton'
import { useModalShell } from '../overlay/useModalShell'
import { DIALOG_EXIT_MS, DialogFrame } from './DialogFrame'
import './dialog.css'
import { TEXTS } from './texts'

interface DialogProps {
  open: boolean
  /** Called once the dialog has disappeared: the owner must then set `open` to false. */
  onClose: () => void
  title: ReactNode
  /** The accessible name, for a dialog whose title changes or is more than a name. */
  label?: string
  /** "tall" keeps its height whatever it shows, and its content scrolls. "largest" is for charts. */
  size?: 'form' | 'wide' | 'tall' | 'largest'
  /** Gets the focus first, instead of the first control. */
  initialFocus?: RefObject<HTMLElement | null>
  /** False if Escape could lose something. */
  closesOnEscape?: boolean
  /** A function gets `close`, which closes the dialog with its animation. */
  children: ReactNode | ((close: () => void) => ReactNode)
}

/** A window above the page, for a form or settings. */
export function Dialog(props: DialogProps) {
  const { open, onClose, title, label, size = 'form', initialFocus, closesOnEscape, children } = props
  const text = useTexts(TEXTS)
  const titleId = useId()
  const shell = useModalShell(open, onClose, { exitMs: DIALOG_EXIT_MS, initialFocus, closesOnEscape })
  if (!open) return null
  return (
    <DialogFrame
      shell={shell}
      data-size={size}
      aria-label={label}
      aria-labelledby={label === undefined ? titleId : undefined}
    >
      <div className="dialog__head">
        <h2 id={titleId}>{title}</h2>
        <CloseButton label={text.close} onClose={shell.close} />
      </div>
      {typeof children === 'function' ? children(shell.close) : children}
    </DialogFrame>
  )
}
