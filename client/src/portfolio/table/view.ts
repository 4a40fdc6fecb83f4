import { createContext, useContext } from 'react'
import type { CellPreset } from '../columns/columnSettings'

/**
 * How holdings are shown. It is the same for every row, and the object stays the same until one of its values changes.
 */
export interface HoldingsView {
  preset: CellPreset
  /** All portfolios together are shown, and nothing can be changed. */
  overviewMode: boolean
  priceMode: 'live' | 'lastClose'
  hasPriceHistory: boolean
  isNarrow: boolean
}

export const HoldingsViewContext = createContext<HoldingsView | null>(null)

export function useHoldingsView(): HoldingsView {
  const view = useContext(HoldingsViewContext)
  if (!view) throw new Error('useHoldingsView must be used within the holdings panel')
  return view
}
