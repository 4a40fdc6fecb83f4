import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react'
import type { PortfolioSummary } from '../../state/portfolio/types'

export const tabIn = (id: string | number, strip: Element) =>
  strip.querySelector<HTMLElement>(`[role="tab"][data-reorder-key="${CSS.escape(String(id))}"]`)

interface TabFocusOptions {
  portfolios: readonly PortfolioSummary[]
  activeIndex: number
  strip: RefObject<HTMLElement | null>
  /** While a portfolio is renamed, a field stands in place of its tab. */
  isRenaming: boolean
}

/** One tab of the row can be reached with the Tab key; the arrows move on from there. */
export function useTabFocus({ portfolios, activeIndex, strip, isRenaming }: TabFocusOptions) {
  const [roving, setRoving] = useState(activeIndex)
  const next = useRef<string | null>(null)

  const focusTab = (index: number) => {
    const place = (index + portfolios.length) % portfolios.length
    setRoving(place)
    if (strip.current) tabIn(portfolios[place]?.id ?? '', strip.current)?.focus()
  }
  const focusAgain = useEffectEvent((id: string) => {
    const place = portfolios.findIndex((portfolio) => portfolio.id === id)
    focusTab(place < 0 ? activeIndex : place)
  })
  useEffect(() => {
    const id = next.current
    if (!id || isRenaming) return
    next.current = null
    const frame = requestAnimationFrame(() => focusAgain(id))
    return () => cancelAnimationFrame(frame)
  }, [portfolios, isRenaming])

  return {
    rovingIndex: Math.min(roving, portfolios.length - 1),
    setRoving,
    focusTab,
    /** Moves the focus once the tabs are drawn again: to this one, or to the open one if this one has gone. */
    focusNext(id: string) {
      next.current = id
    },
  }
}
