import { type ReactNode, useEffectEvent, useLayoutEffect, useState } from 'react'
import { createPortal } from 'react-dom'
import { observeSize } from '../../lib/elementSize'
import { CloseButton } from '../overlay/CloseButton'
import { useModalShell } from '../overlay/useModalShell'
import { canAnchorSheet, isSamePlace, placeSheet, type SheetPlace } from './placeSheet'
import './sheet.css'

export const SHEET_EXIT_MS = 140

interface BottomSheetProps {
  open: boolean
  /** Called once the sheet has disappeared: the owner must then set `open` to false. */
  onClose: () => void
  labelledBy: string
  head?: ReactNode
  closeLabel: string
  className?: string
  /** On a wide screen, the sheet is placed beside this element. */
  anchor?: Element | null
  /** A function gets `close`, which closes the sheet with its animation. */
  children: ReactNode | ((close: () => void) => ReactNode)
}

export function BottomSheet(props: BottomSheetProps) {
  const { open, onClose, anchor, className, children } = props
  const { dialogRef, leaving, close, onBackdropClick } = useModalShell(open, onClose, {
    exitMs: SHEET_EXIT_MS,
  })
  const [wide, setWide] = useState(canAnchorSheet)
  const [place, setPlace] = useState<SheetPlace | null>(null)

  const follow = useEffectEvent(() => {
    const isWide = canAnchorSheet()
    const sheet = dialogRef.current
    setWide(isWide)
    const next =
      isWide && sheet && anchor?.isConnected
        ? placeSheet(anchor.getBoundingClientRect(), { width: sheet.offsetWidth, height: sheet.offsetHeight })
        : null
    // If the anchor has disappeared, the sheet stays where it is: an invisible sheet would still block the page.
    setPlace((known) => (isSamePlace(known, next) || (isWide && !next) ? known : next))
  })
  const anchored = Boolean(anchor) && wide
  // Measured again when it changes from a sheet to a popover, and when its content grows.
  useLayoutEffect(() => {
    const sheet = dialogRef.current
    if (!open || !sheet) return
    const update = () => follow()
    update()
    const stop = observeSize(sheet, update)
    window.addEventListener('resize', update)
    return () => {
      stop()
      window.removeEventListener('resize', update)
    }
  }, [open, anchored, anchor, dialogRef])

  if (!open) return null
  const backdrop = ['sheet-backdrop', anchored && 'is-anchored', leaving && 'is-closing']
  const sheet = ['sheet', anchored && 'sheet--anchored', className, leaving && 'is-closing']
  return createPortal(
    <div className={backdrop.filter(Boolean).join(' ')} role="presentation" onClick={onBackdropClick}>
      <div
        ref={dialogRef}
        className={sheet.filter(Boolean).join(' ')}
        role="dialog"
        aria-modal="true"
        aria-labelledby={props.labelledBy}
        tabIndex={-1}
        // Transparent, but not hidden, until it has its place: a hidden element couldn't get the focus.
        style={anchored ? (place ?? { opacity: 0 }) : undefined}
      >
        {!anchored && <div className="sheet__handle" aria-hidden />}
        <div className="sheet__head">
          <div className="sheet__title">{props.head}</div>
          <CloseButton label={props.closeLabel} onClose={close} />
        </div>
        {typeof children === 'function' ? children(close) : children}
      </div>
    </div>,
    document.body,
  )
}
