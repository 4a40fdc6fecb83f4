const GAP_PX = 8

interface Size {
  width: number
  height: number
}

type Trigger = Pick<DOMRect, 'top' | 'bottom' | 'left' | 'width'>

export type TooltipPlacement = 'auto' | 'top' | 'bottom'

/** Above the trigger, or below it if there is more room; centred on it, but inside the window. */
export function placeTooltip(trigger: Trigger, tooltip: Size, viewport: Size, placement: TooltipPlacement) {
  const roomBelow = viewport.height - trigger.bottom
  const isBelow =
    placement === 'bottom' ||
    (placement === 'auto' && trigger.top < tooltip.height + GAP_PX && roomBelow > trigger.top)
  const centred = trigger.left + trigger.width / 2 - tooltip.width / 2
  return {
    top: isBelow ? trigger.bottom + GAP_PX : trigger.top - tooltip.height - GAP_PX,
    left: Math.min(Math.max(GAP_PX, centred), viewport.width - GAP_PX - tooltip.width),
  }
}
