import { type CSSProperties, type ReactNode, type RefObject, useLayoutEffect, useState } from 'react'
import { createPortal } from 'react-dom'
import '../anchored/anchored.css'
import { parsePxValue, placeDropdown } from '../anchored/placeDropdown'
import './dropdown.css'
import type { DropdownPosition } from './usePortalDropdown'

interface PortalDropdownProps {
  pos: DropdownPosition | null
  dropdownRef: RefObject<HTMLDivElement | null>
  align?: 'left' | 'right'
  /** "trigger" makes the panel as wide as its button. */
  width?: number | string
  style?: CSSProperties
  closing: boolean
  placement?: 'below' | 'above'
  children: ReactNode
}

/** A short menu needs about this height. If there is less room below the button, the menu opens above it. */
const MIN_ROOM_PX = 160

function verticalPlace({ top, triggerTop }: DropdownPosition, placement: 'below' | 'above'): CSSProperties {
  const height = window.innerHeight
  const roomBelow = height - top
  const isAbove = placement === 'above' || (roomBelow < MIN_ROOM_PX && triggerTop > roomBelow)
  if (!isAbove) return { top: Math.min(top + 6, height - 8), maxHeight: roomBelow - 16 }
  return { bottom: Math.min(height - triggerTop + 6, height - 8), maxHeight: triggerTop - 16 }
}

/** The panel that belongs to `usePortalDropdown`. Render it while `mounted` is true. */
export function PortalDropdown(props: PortalDropdownProps) {
  const {
    pos,
    dropdownRef,
    align = 'right',
    width,
    style = {},
    closing,
    placement = 'below',
    children,
  } = props
  const [measuredWidth, setMeasuredWidth] = useState<number | null>(null)

  // oxlint-disable-next-line exhaustive-deps -- after every drawing; it settles within half a pixel
  useLayoutEffect(() => {
    const actual = dropdownRef.current?.getBoundingClientRect().width
    if (actual === undefined) return
    setMeasuredWidth((known) => (known !== null && Math.abs(known - actual) < 0.5 ? known : actual))
  })

  if (!pos) return null
  const ownWidth = width === 'trigger' ? pos.width : width
  const estimate = parsePxValue(ownWidth) ?? parsePxValue(style.width) ?? parsePxValue(style.minWidth) ?? 0
  const left = placeDropdown({
    triggerLeft: pos.left,
    triggerRight: window.innerWidth - pos.right,
    panelWidth: measuredWidth ?? estimate,
    viewportWidth: window.innerWidth,
    align,
  })
  const { right: _right, ...ownStyle } = style
  return createPortal(
    <div
      ref={dropdownRef}
      className={`talvo-dropdown ${closing ? 'portal-pop-exit' : 'portal-pop-enter'}`}
      style={{ ...verticalPlace(pos, placement), width: ownWidth, ...ownStyle, left }}
      onClick={(event) => event.stopPropagation()}
    >
      {children}
    </div>,
    document.body,
  )
}
