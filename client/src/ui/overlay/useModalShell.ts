import { type MouseEvent, type RefObject, useLayoutEffect, useRef } from 'react'
import { usePortalBackHandler } from '../../state/backStack/backStack'
import { useOpenModal } from '../../state/openModals/openModals'
import { useClickGuard } from './clickGuard'
import { useScrollLock } from './scroll'
import { swallowDoubleClick } from './swallowDoubleClick'
import { useExit, useLatest } from './useExit'
import { useFocusTrap } from './useFocusTrap'

interface ShellOptions {
  /** How long the exit is seen. */
  exitMs: number
  /** Takes the focus first, in place of the first control. */
  initialFocus?: RefObject<HTMLElement | null>
  /** False while Escape would lose something. */
  closesOnEscape?: boolean
  /** Pointer and screen reader stay inside too. Menus and tooltips that open from it stand outside. */
  inertBackground?: boolean
  onEnter?: (event: KeyboardEvent) => void
  /** What Escape, Back and a press beside it do, in place of closing. */
  onDismiss?: () => void
}

/**
 * What all that stands over the page has in common: focus, keys, the way back, the page that stays still, a backdrop,
 * and an exit after which the owner is told.
 */
export function useModalShell(
  open: boolean,
  onClose: () => void,
  { exitMs, initialFocus, closesOnEscape = true, inertBackground, onEnter, onDismiss }: ShellOptions,
) {
  const dialogRef = useRef<HTMLDivElement>(null)
  const { guard } = useClickGuard()
  const { leaving, leave, cancel } = useExit(exitMs)
  const done = useLatest(onClose)
  const close = () => leave(done)
  const dismiss = onDismiss ?? close

  useLayoutEffect(() => {
    // The second click of a double one would close it again, or press a button that nobody has read.
    if (open) return swallowDoubleClick()
    // The owner closed it without the exit: it is gone at once.
    cancel()
  }, [open, cancel])

  useOpenModal(open)
  useScrollLock(open)
  usePortalBackHandler(open, dismiss)
  useFocusTrap(dialogRef, open, {
    initialFocus,
    inertBackground,
    onKey(event) {
      if (event.key === 'Enter') onEnter?.(event)
      if (event.key !== 'Escape' || !closesOnEscape) return
      event.preventDefault()
      dismiss()
    },
  })

  /** Only a real click on the backdrop itself closes, not one that ends a drag or a selection. */
  const onBackdropClick = guard((event: MouseEvent) => {
    if (event.target === event.currentTarget) dismiss()
  })
  return { dialogRef, leaving, leave, close, onBackdropClick }
}
