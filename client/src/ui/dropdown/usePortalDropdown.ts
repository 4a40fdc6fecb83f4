import { useRef, useState } from 'react'
import { usePortalBackHandler } from '../../state/backStack/backStack'
import { useFollowAnchor } from '../anchored/useFollowAnchor'
import { useOutsidePress } from '../anchored/useOutsidePress'
import { useExit } from '../overlay/useExit'
import { useDropdownKeys } from './useDropdownKeys'

export const DROPDOWN_CLOSE_MS = 120

/** The trigger on the screen; `right` is the distance to the window's right edge. */
export interface DropdownPosition {
  top: number
  left: number
  right: number
  width: number
  triggerTop: number
}

/** A menu or popover that belongs to a button. Draw it in a `PortalDropdown`. */
export function usePortalDropdown<T extends HTMLElement = HTMLButtonElement>() {
  const triggerRef = useRef<T>(null)
  const dropdownRef = useRef<HTMLDivElement>(null)
  const [isOpen, setIsOpen] = useState(false)
  const [pos, setPos] = useState<DropdownPosition | null>(null)
  const { leaving: closing, leave, cancel: stayOpen } = useExit(DROPDOWN_CLOSE_MS)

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
  const open = () => {
    stayOpen()
    measure()
    setIsOpen(true)
  }
  const close = () => {
    if (isOpen) leave(() => setIsOpen(false))
  }
  const toggle = () => (isOpen ? close() : open())

  usePortalBackHandler(isOpen, close)
  useFollowAnchor(isOpen, measure)
  useOutsidePress(isOpen && !closing, [triggerRef, dropdownRef], close)
  useDropdownKeys(isOpen && !closing, triggerRef, dropdownRef, close)

  return {
    triggerRef,
    dropdownRef,
    isOpen: isOpen && !closing,
    mounted: isOpen,
    closing,
    open,
    toggle,
    close,
    pos,
  }
}
