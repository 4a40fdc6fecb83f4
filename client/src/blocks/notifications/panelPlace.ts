import { type RefObject, useState } from 'react'
import { useSizeChanges } from '../../lib/elementSize'
import { useFollowAnchor } from '../../ui/anchored/useFollowAnchor'

export const NOTIFICATION_PANEL_WIDTH = 340
/** As a share of the window's height. */
const PANEL_HEIGHT_RATIO = 0.65
const PANEL_MIN_HEIGHT = 160
const MARGIN = 12
/** Pixels between the bell and the panel. */
const GAP = 8
/** If the bell is closer than this to the left edge, its panel opens to the right. */
const SIDE_LIMIT = 200
/** Up to this window width, the panel is a sheet at the bottom. */
const SHEET_MAX_WIDTH = 560

type Box = Pick<DOMRect, 'top' | 'bottom' | 'left' | 'right'>

export interface PanelPlace {
  top?: number
  bottom?: number
  left: number
  /** Only for a sheet: beside the bell, the panel always has the same width. */
  width?: number
  maxHeight: number
  /** The point from which the opening animation starts. */
  origin: 'bottom center' | 'left bottom' | 'top right'
}

export function placeNotificationPanel(bell: Box, viewport: { width: number; height: number }): PanelPlace {
  const wanted = PANEL_HEIGHT_RATIO * viewport.height
  const heightWithin = (room: number) => Math.max(PANEL_MIN_HEIGHT, Math.min(wanted, room))
  // If there is too little room above or below the bell, the panel is moved along it, so that it keeps its size and
  // stays on the screen.
  const keepOnScreen = (distance: number) =>
    Math.max(MARGIN, Math.min(distance, viewport.height - Math.max(PANEL_MIN_HEIGHT, wanted) - MARGIN))

  if (viewport.width <= SHEET_MAX_WIDTH) {
    return {
      bottom: MARGIN,
      left: MARGIN,
      width: Math.max(0, viewport.width - 2 * MARGIN),
      maxHeight: heightWithin(viewport.height - 2 * MARGIN),
      origin: 'bottom center',
    }
  }
  if (bell.left < SIDE_LIMIT) {
    const bottom = keepOnScreen(viewport.height - bell.bottom)
    return {
      bottom,
      left: Math.min(bell.right + GAP, viewport.width - NOTIFICATION_PANEL_WIDTH - MARGIN),
      maxHeight: heightWithin(viewport.height - bottom - MARGIN),
      origin: 'left bottom',
    }
  }
  const top = keepOnScreen(bell.bottom + GAP)
  return {
    top,
    left: Math.max(MARGIN, bell.right - NOTIFICATION_PANEL_WIDTH),
    maxHeight: heightWithin(viewport.height - top - MARGIN),
    origin: 'top right',
  }
}

/** Null if the bell isn't on the screen. A sheet doesn't need the bell. */
function placeBeside(bell: Element): PanelPlace | null {
  const box = bell.getBoundingClientRect()
  const viewport = { width: window.innerWidth, height: window.innerHeight }
  const isThere = box.width > 0 && box.height > 0
  return isThere || viewport.width <= SHEET_MAX_WIDTH ? placeNotificationPanel(box, viewport) : null
}

const isSame = (one: PanelPlace | null, other: PanelPlace | null) =>
  JSON.stringify(one) === JSON.stringify(other)

/** The place of the open panel. It is updated when the navigation moves or changes its width. */
export function usePanelPlace(isOpen: boolean, bellRef: RefObject<Element | null>) {
  const [place, setPlace] = useState<PanelPlace | null>(null)
  const update = () => {
    const next = bellRef.current && placeBeside(bellRef.current)
    setPlace((known) => (isSame(known, next) ? known : next))
  }
  useFollowAnchor(isOpen, update)
  useSizeChanges(bellRef, () => {
    if (isOpen) update()
  })
  return place
}
