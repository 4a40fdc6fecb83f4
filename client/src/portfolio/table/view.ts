import { createContext, useContext } from 'react'
import type { CellPreset } from '../columns/columnSettings'

/** How holdings are shown: the same for every row, and the same object until one of these changes. */
export interface HoldingsView {
  preset: CellPreset
  /** Read-only: all portfolios together. */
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
