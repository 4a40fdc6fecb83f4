import { type RefObject, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react'
import { observeSize } from '../../lib/elementSize'

export interface IndicatorBox {
  left: number
  top: number
  width: number
  height: number
  radius: string
  /** Whether it moves to its place without sliding. */
  jump: boolean
}

function measureTab(strip: HTMLElement, tab: HTMLElement): Omit<IndicatorBox, 'jump'> | null {
  const [stripBox, tabBox] = [strip.getBoundingClientRect(), tab.getBoundingClientRect()]
  if (stripBox.width === 0 || tabBox.width === 0) return null
  // While a dialog opens, it grows. What is measured then is smaller than the final size.
  const scale = stripBox.width / strip.offsetWidth
  return {
    left: (tabBox.left - stripBox.left) / scale + strip.scrollLeft,
    top: (tabBox.top - stripBox.top) / scale + strip.scrollTop,
    width: tabBox.width / scale,
    height: tabBox.height / scale,
    radius: getComputedStyle(tab).borderRadius,
  }
}

const SIDES = ['left', 'top', 'width', 'height'] as const

/** The marker behind the active tab. It slides when another tab is chosen, and jumps when the layout changes. */
export function useTabIndicator(
  stripRef: RefObject<HTMLElement | null>,
  tabs: RefObject<Map<string | number, HTMLElement>>,
  activeKey: string | number | undefined,
  layoutKey: string,
): IndicatorBox | null {
  const [box, setBox] = useState<IndicatorBox | null>(null)

  const measure = useEffectEvent((jump: boolean) => {
    const strip = stripRef.current
    const tab = activeKey === undefined ? undefined : tabs.current.get(activeKey)
    const next = strip && tab ? measureTab(strip, tab) : null
    if (!next) return
    setBox((known) => {
      const isSame =
        known?.radius === next.radius && SIDES.every((side) => Math.abs(known[side] - next[side]) < 0.5)
      if (isSame) return known
      return { ...next, jump: jump || !known || Math.abs(known.top - next.top) > 0.5 }
    })
  })

  // The first position comes from the observer below. Measuring here would make the browser calculate the layout at
  // once.
  const isPlaced = box !== null
  const place = useEffectEvent(() => {
    if (isPlaced) measure(false)
  })
  useLayoutEffect(() => {
    if (layoutKey && activeKey !== undefined) place()
  }, [activeKey, layoutKey])
  useEffect(() => {
    const observed = [stripRef.current, ...(layoutKey ? tabs.current.values() : [])]
    const stops = observed.map((element) => element && observeSize(element, () => measure(true)))
    return () => {
      for (const stop of stops) stop?.()
    }
  }, [layoutKey, stripRef, tabs])
  return box
}
