import { isRecord } from '../../../lib/record'
import { isManuallyPriced } from '../holdingRules'
import { isPricedByStatement, withPriceOfStatement } from '../statementPrice'
import type { CloudPortfolioRow, Holding } from '../types'

function withFacts(row: Holding, { shares, typedShares, convertedCost, statementPrice }: Holding): Holding {
  const known: Holding = {
    // It says itself to which cost it belongs.
    ...(convertedCost && { convertedCost }),
    ...(statementPrice && { statementPrice }),
    ...(typedShares !== undefined && row.shares === shares && { typedShares }),
    ...row,
  }
  // Without the statement's price, that device has taken the market's. One that somebody has typed there stays.
  const hasLostPrice = !row.statementPrice && isPricedByStatement(known) && !isManuallyPriced(row)
  return hasLostPrice ? withPriceOfStatement(known) : known
}

/**
 * The account's rows with what this device knows of them. Earlier versions of Talvo don't find what travels inside a
 * quote (`portfolioCloud`), and send their rows without it: a cost paid in Canadian dollars would change with the rates.
 */
export function withFactsKnownHere(
  rows: readonly CloudPortfolioRow[],
  here: readonly Holding[],
): CloudPortfolioRow[] {
  const byId = new Map<unknown, Holding>(here.map((holding) => [holding.id, holding]))
  const mend = (row: unknown) => {
    const ours = isRecord(row) && isRecord(row.tickerData) && byId.get(row.id)
    return ours ? withFacts(row as unknown as Holding, ours) : row
  }
  return rows.map((row) => (Array.isArray(row.holdings) ? { ...row, holdings: row.holdings.map(mend) } : row))
}
