import { type MouseEvent, type RefObject, useEffect, useEffectEvent, useRef } from 'react'
import { useOpenModal } from '../../state/openModals/openModals'
import { useClickGuard } from './clickGuard'
import { cycleTab, focusedElement, focusInto, tryFocus } from './focus'

// Open dialogs, the newest last: keys belong to the one on top.
const shells: object[] = []

interface ShellOptions {
  /** Takes focus first, in place of the first control. */
  initialFocus?: RefObject<HTMLElement | null>
  onEnter?: (event: KeyboardEvent) => void
}

/** Focus, keys and backdrop of a dialog that is rendered while `open`. */
export function useModalShell<E extends HTMLElement = HTMLDivElement>(
  open: boolean,
  close: () => void,
  { initialFocus, onEnter }: ShellOptions = {},
) {
  const dialogRef = useRef<E>(null)
  const { guard } = useClickGuard()
  useOpenModal(open)

  const onKey = useEffectEvent((event: KeyboardEvent) => {
    // A select or a menu inside the dialog has used the key.
    if (event.defaultPrevented || !dialogRef.current) return
    if (event.key === 'Escape') {
      event.preventDefault()
      close()
    } else if (event.key === 'Tab') {
      cycleTab(event, dialogRef.current)
    } else if (event.key === 'Enter') {
      onEnter?.(event)
    }
  })

  useEffect(() => {
    if (!open) return
    const shell = {}
    const opener = focusedElement()
    shells.push(shell)
    if (initialFocus?.current) tryFocus(initialFocus.current)
    else if (dialogRef.current) focusInto(dialogRef.current)
    const listen = (event: KeyboardEvent) => {
      if (shells.at(-1) === shell) onKey(event)
    }
    document.addEventListener('keydown', listen)
    return () => {
      document.removeEventListener('keydown', listen)
      shells.splice(shells.indexOf(shell), 1)
      tryFocus(opener)
    }
  }, [open, initialFocus])

  /** For the backdrop's click: only a real click on the backdrop itself closes. */
  const backdropGuard = (onBackdrop: () => void) =>
    guard((event: MouseEvent) => {
      if (event.target === event.currentTarget) onBackdrop()
    })

  return { dialogRef, backdropGuard }
}
