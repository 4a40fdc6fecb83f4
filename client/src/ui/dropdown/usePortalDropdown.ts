import { type KeyboardEvent, useEffect, useRef, useState } from 'react'
import { usePortalBackHandler } from '../../state/backStack/backStack'
import { useFollowAnchor } from '../anchored/useFollowAnchor'
import { useOutsidePress } from '../anchored/useOutsidePress'
import { isFocusLost } from '../overlay/focus'
import { swallowDoubleClick } from '../overlay/swallowDoubleClick'
import { useExit } from '../overlay/useExit'
import { itemsIn, useDropdownKeys } from './useDropdownKeys'

export const DROPDOWN_CLOSE_MS = 120

/** The position of the trigger on the screen. `right` is the distance to the window's right edge. */
export interface DropdownPosition {
  top: number
  left: number
  right: number
  width: number
  triggerTop: number
}

/**
 * A menu or a panel that belongs to a button. Draw it in a `PortalDropdown`. If it contains elements with the role of a
 * menu item or an option, one of them gets the focus when it opens, and the arrow keys go through them.
 */
export function usePortalDropdown<T extends HTMLElement = HTMLButtonElement>({
  exitMs = DROPDOWN_CLOSE_MS,
} = {}) {
  const triggerRef = useRef<T>(null)
  const dropdownRef = useRef<HTMLDivElement>(null)
  const [isOpen, setIsOpen] = useState(false)
  const [pos, setPos] = useState<DropdownPosition | null>(null)
  const { leaving: closing, leave, cancel: stayOpen } = useExit(exitMs)
  const startsAt = useRef<'first' | 'last' | null>(null)

  const measure = () => {
    const box = triggerRef.current?.getBoundingClientRect()
    if (!box) return
    const { bottom: top, left, width, top: triggerTop } = box
    const next = { top, left, right: window.innerWidth - box.right, width, triggerTop }
    setPos((known) =>
      known && Object.entries(next).every(([side, px]) => known[side as keyof DropdownPosition] === px)
        ? known
        : next,
    )
  }
  const openAt = (place: 'first' | 'last') => {
    startsAt.current = place
    stayOpen()
    measure()
    setIsOpen(true)
    // The second click of a double click would close it again.
    swallowDoubleClick()
  }
  const open = () => openAt('first')
  const close = () => {
    if (!isOpen) return
    // The focused element is about to disappear.
    if (isFocusLost() || dropdownRef.current?.contains(document.activeElement)) {
      triggerRef.current?.focus({ preventScroll: true })
    }
    leave(() => setIsOpen(false))
  }
  // While it is closing, a press opens it again.
  const isShown = isOpen && !closing
  const toggle = () => (isShown ? close() : open())

  // The panel gets its position after it was first drawn. Only then can its items get the focus.
  useEffect(() => {
    if (!isOpen || !pos || !startsAt.current) return
    const items = itemsIn(dropdownRef.current)
    const chosen = items.find((item) => item.ariaSelected === 'true')
    const start = startsAt.current === 'last' ? items.at(-1) : (chosen ?? items[0])
    startsAt.current = null
    start?.focus({ preventScroll: true })
  })

  usePortalBackHandler(isOpen, close)
  useFollowAnchor(isOpen, measure)
  useOutsidePress(isShown, [triggerRef, dropdownRef], close)
  useDropdownKeys(isShown, triggerRef, dropdownRef, close)

  return {
    triggerRef,
    dropdownRef,
    isOpen: isShown,
    mounted: isOpen,
    closing,
    open,
    toggle,
    /** For what is pressed inside: a double click must not press what the menu has covered. */
    close() {
      close()
      swallowDoubleClick()
    },
    pos,
    /** For the button of a menu, which the arrow keys open too. */
    onButtonKey: (event: KeyboardEvent) => {
      if (isShown || (event.key !== 'ArrowDown' && event.key !== 'ArrowUp')) return
      event.preventDefault()
      openAt(event.key === 'ArrowUp' ? 'last' : 'first')
    },
  }
}
