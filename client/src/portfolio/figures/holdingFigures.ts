import { DEFAULT_RETURN_PCT } from '../../data/calculatorDefaults'
import { rounded } from '../../lib/format'
import type { RatesMap } from '../../state/exchangeRates/types'
import { isNonTradable } from '../../state/portfolio/holdingRules'
import type { Holding } from '../../state/portfolio/types'
import { holdingValueCad } from '../../state/portfolio/valuation/valuation'

/** A smaller gain isn't shown. */
const SHOWN_GAIN = 0.005

/** Everything that is worked out for one holding, in its own currency unless the name says otherwise. */
export function holdingFigures(holding: Holding, totalValueCad: number, rates: RatesMap) {
  const { totalValue, bookValue, shares, tickerData } = holding
  const valueCad = holdingValueCad(holding, rates)
  const gain = bookValue === undefined ? null : totalValue - bookValue
  const gainPct = gain === null || !bookValue ? null : (gain / bookValue) * 100
  const showsGain = gain !== null && gainPct !== null && Math.abs(gain) > SHOWN_GAIN
  return {
    valueCad,
    /** Percent of everything on the screen. */
    weight: totalValueCad > 0 ? (valueCad / totalValueCad) * 100 : 0,
    gain,
    gainPct,
    showsGain,
    /**
     * Whether anyone who edits the shares is sent to the form for purchases: typed shares are counted at the average cost,
     * so bought ones would bring a gain. What no market prices can't be added there.
     */
    hintsAtPurchases: showsGain && !isNonTradable(holding),
    annualIncome: (shares * tickerData.price * (tickerData.dividendYield ?? 0)) / 100,
  }
}

export type HoldingFigures = ReturnType<typeof holdingFigures>

/** Whether the dividends, as they are shown, are by themselves as much as stocks return: such ones rarely last. */
export const areDividendsHigh = (yieldPercent: number) => rounded(yieldPercent, 2) >= DEFAULT_RETURN_PCT
