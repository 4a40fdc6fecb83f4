import { useMemo } from 'react'
import { type AllocationView, allocate } from '../../engines/allocation/allocation'
import { formatPercent } from '../../lib/format'
import { useExchangeRate } from '../../state/exchangeRates/exchangeRateContext'
import { useLanguage } from '../../state/language/LanguageProvider'
import type { Holding } from '../../state/portfolio/types'
import { holdingValueCad } from '../../state/portfolio/valuation/valuation'
import { useTheme } from '../../state/theme/ThemeProvider'
import { chartPalette } from '../../ui/chart/theme'
import { allocationColor } from './colors'

export interface Slice {
  /** As the sources name it. */
  category: string
  name: string
  share: string
  /** The name with the share. */
  label: string
  /** Canadian dollars. */
  value: number
  color: string
}

/** What the holdings are made of, in words and colours. */
export function useSlices(holdings: readonly Holding[], view: AllocationView): Slice[] {
  const { t, language } = useLanguage('securities')
  const { rates } = useExchangeRate()
  const { theme } = useTheme()
  return useMemo(() => {
    const valued = holdings.map((holding) => ({
      valueCad: holdingValueCad(holding, rates),
      quote: holding.tickerData,
    }))
    return allocate(valued, view).map(({ key, valueCad, percent }) => {
      const textKey = `${view}.${key}` as const
      const text = t(textKey)
      const name = text === textKey ? key : text
      const share = formatPercent(percent, language, 1)
      return {
        category: key,
        name,
        share,
        label: `${name} (${share})`,
        value: valueCad,
        color: allocationColor(view, key, chartPalette(theme)),
      }
    })
  }, [holdings, view, rates, t, language, theme])
}
