import { accountOf, isCashHolding } from '../../state/portfolio/holdingRules'
import { plainTicker } from '../../state/portfolio/plainTicker'
import type { Holding } from '../../state/portfolio/types'
import { inAccounts } from './importRows'
import { type ImportRow, tellsCash } from './read/importRow'
import { canBeSame, placeIn, placeOf } from './replacedBalances'

/** Only the price tells whether some shares are of Toronto or of New York. */
const tickersOf = ({ ticker, orInNewYork = ticker }: ImportRow) => new Set([ticker, orInNewYork])

/** Whether the file lacks shares that are held: they were sold, or are in another account, maybe of the same name. */
function lacksSome(rows: readonly ImportRow[], holdings: readonly Holding[]) {
  const inFile = new Map<string, number>()
  for (const row of rows) {
    for (const ticker of tickersOf(row)) {
      const place = placeIn(row.accountName, ticker)
      inFile.set(place, (inFile.get(place) ?? 0) + row.quantity)
    }
  }
  // Sums of fractions differ in the last digits if the file has its rows in another order.
  const lacks = (holding: Holding) => holding.shares - (inFile.get(placeOf(holding)) ?? 0) > 1e-9
  return holdings.some((holding) => !isCashHolding(holding) && lacks(holding))
}

/**
 * Whether most of the file is held already: added, it would count twice. Another broker's file can have a fund in common.
 * Cash tells nothing, unless the file has nothing else: most accounts have some.
 */
function repeatsMost(rows: readonly ImportRow[], holdings: readonly Holding[]) {
  const held = new Map<string, Holding[]>()
  for (const holding of holdings) {
    const ticker = plainTicker(holding.tickerData.ticker)
    held.set(ticker, [...(held.get(ticker) ?? []), holding])
  }
  const isHeld = (row: ImportRow) =>
    [...tickersOf(row)]
      .flatMap((ticker) => held.get(plainTicker(ticker)) ?? [])
      .some((holding) => accountOf(holding) === row.accountName || canBeSame(holding, row))
  const securities = rows.filter((row) => !tellsCash(row))
  const compared = securities.length > 0 ? securities : rows
  return 2 * compared.filter(isHeld).length >= compared.length
}

/** What a file has in common with the portfolio that it is for. */
export function compareWithHeld(fileRows: readonly ImportRow[], holdings: readonly Holding[]) {
  const rows = inAccounts(fileRows, new Set(holdings.map(accountOf)))
  return { lacksSome: lacksSome(rows, holdings), repeatsMost: repeatsMost(rows, holdings) }
}
