let context: CanvasRenderingContext2D | null | undefined

/** One canvas for the whole page. It is never shown, only used to measure texts. */
export function getMeasureContext(): CanvasRenderingContext2D | null {
  if (context === undefined && typeof document !== 'undefined') {
    context = document.createElement('canvas').getContext('2d')
  }
  return context ?? null
}

/** "1.25rem" or "18px" in pixels; 16 for what can't be read. */
export function styleSizeToPx(size: string, rootFontSizePx: number): number {
  const value = Number.parseFloat(size)
  if (!Number.isFinite(value) || value <= 0) return 16
  if (!size.trim().endsWith('rem')) return value
  return value * (Number.isFinite(rootFontSizePx) && rootFontSizePx > 0 ? rootFontSizePx : 16)
}

const paddingPx = (padding: string) => Number.parseFloat(padding) || 0

export const contentBoxWidth = (clientWidth: number, paddingLeft: string, paddingRight: string) =>
  Math.max(0, clientWidth - paddingPx(paddingLeft) - paddingPx(paddingRight))
