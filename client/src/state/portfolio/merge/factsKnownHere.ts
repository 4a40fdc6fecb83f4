import { isRecord } from '../../../lib/record'
import { isManuallyPriced } from '../holdingRules'
import { isPricedByStatement, withPriceOfStatement } from '../statementPrice'
import type { CloudPortfolioRow, Holding, PortfolioCollection } from '../types'

function withFacts(row: Holding, { shares, typedShares, convertedCost, statementPrice }: Holding): Holding {
  const known: Holding = {
    ...(convertedCost && convertedCost.result === row.bookValue && { convertedCost }),
    ...(statementPrice && { statementPrice }),
    ...(typedShares !== undefined && row.shares === shares && { typedShares }),
    ...row,
  }
  // Without the statement's price, that device has taken the market's. One that somebody has typed there stays.
  const hasLostPrice =
    row.statementPrice === undefined && isPricedByStatement(known) && !isManuallyPriced(row)
  return hasLostPrice ? withPriceOfStatement(known) : known
}

const versionOf = ({ id, shares, bookValue }: Holding) => [id, shares, bookValue].join(' ')

/**
 * Earlier versions of Talvo don't find what travels inside a quote (`portfolioCloud`), and send their rows without it: a
 * cost paid in Canadian dollars would change with the rates. So this page remembers it, also of rows that were changed or
 * removed here since. Otherwise, the account's copies of those would look as if another device had changed them.
 * Once nobody has such a version any more, this file can go.
 */
export function rememberFacts() {
  const known = new Map<unknown, Holding>()
  const mend = (row: unknown) => {
    if (!isRecord(row) || !isRecord(row.tickerData)) return row
    const theirs = row as unknown as Holding
    const ours = known.get(versionOf(theirs)) ?? known.get(theirs.id)
    return ours ? withFacts(theirs, ours) : row
  }
  return {
    note({ portfolios }: PortfolioCollection) {
      for (const row of portfolios.flatMap(({ holdings }) => holdings)) {
        known.set(row.id, row)
        known.set(versionOf(row), row)
      }
    },
    /** The account's rows with what this page knows of them. */
    addTo: (rows: readonly CloudPortfolioRow[]): CloudPortfolioRow[] =>
      rows.map((row) => (Array.isArray(row.holdings) ? { ...row, holdings: row.holdings.map(mend) } : row)),
  }
}
