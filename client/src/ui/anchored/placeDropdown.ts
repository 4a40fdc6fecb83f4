/** The least distance between a floating panel and the edges of the window, in pixels. */
export const DROPDOWN_SAFE_MARGIN = 8

interface DropdownPlace {
  triggerLeft: number
  triggerRight: number
  panelWidth: number
  viewportWidth: number
  /** Whether the left or the right edges of panel and trigger are aligned. */
  align: 'left' | 'right'
  safeMargin?: number
}

/** The panel's left edge. It is inside the window if there is enough room. */
export function placeDropdown(place: DropdownPlace): number {
  const {
    triggerLeft,
    triggerRight,
    panelWidth,
    viewportWidth,
    align,
    safeMargin = DROPDOWN_SAFE_MARGIN,
  } = place
  const isMeasured = Number.isFinite(panelWidth) && panelWidth > 0
  const wanted = align === 'right' ? triggerRight - (isMeasured ? panelWidth : 0) : triggerLeft
  if (!isMeasured || !Number.isFinite(viewportWidth)) return wanted
  const furthest = viewportWidth - safeMargin - panelWidth
  return furthest <= safeMargin ? safeMargin : Math.min(furthest, Math.max(safeMargin, wanted))
}

/** The number of pixels in "240px", "240" or 240; undefined for any other width. */
export function parsePxValue(value: unknown): number | undefined {
  if (typeof value === 'number') return Number.isFinite(value) ? value : undefined
  const digits = typeof value === 'string' ? /^\s*(\d+(?:\.\d+)?)\s*(?:px)?\s*$/.exec(value)?.[1] : undefined
  return digits === undefined ? undefined : Number(digits)
}
