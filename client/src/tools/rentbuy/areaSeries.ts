import type { ThemeKey } from '../../data/themes'
import { gainColor, lossColor, twoSeriesColors } from '../../ui/chart/theme'
import {
  RENT_BUY_SCENARIOS,
  type RentVsBuyInput,
  type RentVsBuyResult,
  type RentVsBuyYearRow,
} from './calculation'
import type { CHART_TEXTS } from './resultTexts'

interface AreaSeries {
  key: keyof RentVsBuyYearRow
  name: string
  stroke: string
  fill: string
  strokeWidth: number
  strokeDasharray?: string
  fillOpacity: number
  strokeOpacity?: number
}

/** Hidden until they are chosen in the legend. */
export const HIDDEN_AT_FIRST: readonly (keyof RentVsBuyYearRow)[] = ['buyNW', 'rentNW', 'mortgageBal']

interface Options {
  input: RentVsBuyInput
  result: RentVsBuyResult
  text: (typeof CHART_TEXTS)['en']
  theme: ThemeKey
}

/** The lines of the areas chart that have something to say in this comparison. */
export function areaSeries({ input, result, text, theme }: Options): AreaSeries[] {
  const [buy, rent] = twoSeriesColors(theme)
  const { ownerMode } = RENT_BUY_SCENARIOS[input.scenario]
  const line = (color: string) => ({ stroke: color, fill: color, strokeWidth: 2, fillOpacity: 0.12 })
  const thin = (color: string) => ({
    ...line(color),
    strokeWidth: 1,
    strokeDasharray: '3 3',
    strokeOpacity: 0.4,
    fillOpacity: 0,
  })
  const all: (AreaSeries | false)[] = [
    { key: 'buyNWNet', name: ownerMode ? text.ownerNWNet : text.buyNWNet, ...line(buy) },
    { key: 'rentNWAfterTax', name: text.rentNWAfterTax, ...line(rent) },
    result.rentalCounts && {
      key: 'buyRental',
      name: text.buyRental,
      ...line(gainColor(theme)),
      strokeDasharray: '5 3',
      fillOpacity: 0.08,
    },
    input.sellingRate > 0 && { key: 'buyNW', name: ownerMode ? text.ownerNW : text.buyNW, ...thin(buy) },
    !input.investInTFSA && { key: 'rentNW', name: text.rentNW, ...thin(rent) },
    !ownerMode && {
      key: 'mortgageBal',
      name: text.mortgageBal,
      ...line(lossColor(theme)),
      strokeWidth: 1.5,
      strokeDasharray: '3 2',
      fillOpacity: 0.06,
    },
  ]
  return all.filter((series) => series !== false)
}
