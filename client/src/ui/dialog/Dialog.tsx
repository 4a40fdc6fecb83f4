import { type ReactNode, type RefObject, useId } from 'react'
import { useTexts } from '../../state/language/useTexts'
import { CloseButton } from '../overlay/CloseButton'
import { useModalShell } from '../overlay/useModalShell'
import { DIALOG_EXIT_MS, DialogFrame } from './DialogFrame'
import './dialog.css'
import { TEXTS } from './texts'

interface DialogProps {
  open: boolean
  /** Once the dialog has left: the owner then sets `open` to false. */
  onClose: () => void
  title: ReactNode
  /** Names the dialog where its title changes, or says more than a name. */
  label?: string
  /** A tall one keeps its height whatever it shows, and its content scrolls by itself. The largest is for charts. */
  size?: 'form' | 'wide' | 'tall' | 'largest'
  /** Takes the focus first, in place of the first control. */
  initialFocus?: RefObject<HTMLElement | null>
  /** False while Escape would lose something. */
  closesOnEscape?: boolean
  /** A function receives the way to close that plays the exit. */
  children: ReactNode | ((close: () => void) => ReactNode)
}

/** A window over the page: a form, or settings. */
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
