import { useEffect, useMemo } from 'react'
import { useStore } from '../../../lib/store'
import { onReachabilityRecovered } from '../../../services/backend/reachability'
import { fetchedFees, learnFundFees } from '../../../services/market/fundFees'
import { useExchangeRate } from '../../exchangeRates/exchangeRateContext'
import { isReservedPseudoTicker } from '../holdingRules'
import { usePortfolio } from '../portfolioContext'
import type { Holding } from '../types'
import { analyseFees } from './analyseFees'

/** What the funds among these holdings cost, or among those of the active portfolio. Unknown fees are requested. */
export function useFeeAnalysis(given?: readonly Holding[]) {
  const portfolio = usePortfolio()
  const { rates } = useExchangeRate()
  const fetched = useStore(fetchedFees)
  const holdings = given ?? portfolio.holdings
  const analysis = useMemo(() => analyseFees(holdings, rates, fetched), [holdings, rates, fetched])

  const unknown = analysis.summary.unknownTickers.filter((ticker) => !isReservedPseudoTicker(ticker)).join()
  useEffect(() => {
    if (!unknown) return
    const ask = () => learnFundFees(unknown.split(','))
    ask()
    return onReachabilityRecovered(ask)
  }, [unknown])
  return analysis
}
