import { useEffect, useRef } from 'react'
import { holdingCurrency } from '../../state/exchangeRates/rates'
import { accountOf, isCashOfFile } from '../../state/portfolio/holdingRules'
import { usePortfolio } from '../../state/portfolio/portfolioContext'
import type { HoldingsTable } from '../table/tableStore'

/** Opens the account of a holding that was just added, and marks its row. The page stays at the form: more may follow. */
export function useLastAdded(table: HoldingsTable) {
  const { lastAdded, displayHoldings } = usePortfolio()
  const seenAt = useRef(lastAdded?.atMs)
  useEffect(() => {
    if (!lastAdded || lastAdded.atMs === seenAt.current) return
    const added = displayHoldings.find(
      (holding) =>
        holding.tickerData.ticker === lastAdded.ticker &&
        accountOf(holding) === lastAdded.accountName &&
        holdingCurrency(holding) === lastAdded.currency &&
        // What somebody types stands beside the cash of a file.
        !isCashOfFile(holding),
    )
    if (!added) return
    seenAt.current = lastAdded.atMs
    table.showAccount(lastAdded.accountName)
    table.markChanged([added.id])
  }, [lastAdded, displayHoldings, table])
}
