import { currenciesMissingRate, holdingCurrency, toCadOrZero } from '../../state/exchangeRates/rates'
import type { RatesMap } from '../../state/exchangeRates/types'
import { accountOf } from '../../state/portfolio/holdingRules'
import type { Holding } from '../../state/portfolio/types'

/** In Canadian dollars. A holding whose currency has no rate counts nothing. */
export interface HoldingTotals {
  totalValueCad: number
  /** What was paid, for the holdings that know it; null when none does. */
  totalBookCad: number | null
  gainLossCad: number | null
  gainLossPct: number | null
  totalAnnualDivCad: number
  holdingsCount: number
  accountsCount: number
  /** Currencies that are left out. */
  unpricedCodes: string[]
}

const sumOf = (numbers: readonly number[]) => numbers.reduce((sum, number) => sum + number, 0)

export const hasBookValue = ({ bookValue }: Holding) => typeof bookValue === 'number' && bookValue > 0

export function holdingTotals(holdings: readonly Holding[], rates: RatesMap): HoldingTotals {
  const inCad = (holding: Holding, amount: number) => toCadOrZero(amount, holdingCurrency(holding), rates)
  const valueCad = (holding: Holding) => inCad(holding, holding.totalValue)
  const known = holdings.filter(hasBookValue)
  const bookCad = sumOf(known.map((holding) => inCad(holding, holding.bookValue ?? 0)))
  const totalBookCad = known.length > 0 ? bookCad : null
  const gainLossCad = totalBookCad === null ? null : sumOf(known.map(valueCad)) - totalBookCad
  return {
    totalValueCad: sumOf(holdings.map(valueCad)),
    totalBookCad,
    gainLossCad,
    gainLossPct: gainLossCad === null || !totalBookCad ? null : (gainLossCad / totalBookCad) * 100,
    totalAnnualDivCad: sumOf(
      holdings.map((holding) => (valueCad(holding) * (holding.tickerData.dividendYield ?? 0)) / 100),
    ),
    holdingsCount: holdings.length,
    accountsCount: new Set(holdings.map(accountOf)).size,
    unpricedCodes: currenciesMissingRate(holdings, rates),
  }
}
