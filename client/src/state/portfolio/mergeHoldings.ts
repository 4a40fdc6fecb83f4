import { holdingSyncKey, holdingSyncValue } from './signature'
import { withOwnIds } from './storedHoldings'
import type { Holding } from './types'

export interface MergedHoldings {
  holdings: Holding[]
  /** Tickers that both sides changed, each in its own way. */
  contestedTickers: string[]
}

type Rows = readonly Holding[]

function byPosition(holdings: unknown): Map<string, Holding[]> {
  const positions = new Map<string, Holding[]>()
  for (const holding of Array.isArray(holdings) ? (holdings as Holding[]) : []) {
    const key = holdingSyncKey(holding)
    positions.set(key, [...(positions.get(key) ?? []), holding])
  }
  return positions
}

/**
 * Nothing forbids several rows of one position: an account without a name and one named "Standard" make such a
 * pair. They are told apart by their values: what either side added to the last agreement is added, what either
 * removed is taken off.
 */
function mergeRepeated(mine: Rows, theirs: Rows, agreed: readonly string[]): Holding[] {
  const values = new Set([...mine, ...theirs].map(holdingSyncValue))
  return [...values].flatMap((value) => {
    const withValue = (rows: Rows) => rows.filter((row) => holdingSyncValue(row) === value)
    const ours = withValue(mine)
    const others = withValue(theirs)
    const before = agreed.filter((agreedValue) => agreedValue === value).length
    const removed = Math.max(0, before - ours.length, before - others.length)
    const added = Math.max(0, ours.length - before, others.length - before)
    return [...ours, ...others.slice(ours.length)].slice(0, before - removed + added)
  })
}

/**
 * Two copies of one portfolio into one. `baseline` is what both last agreed on: a value that only one side changed
 * wins, a row that one side removed is gone, a row that one side added stays. Only where both changed the same row
 * does `preferLocal` decide.
 */
export function mergeHoldings(
  local: unknown,
  remote: unknown,
  baseline: ReadonlyMap<string, readonly string[]> | undefined,
  preferLocal: boolean,
): MergedHoldings {
  const localRows = byPosition(local)
  const remoteRows = byPosition(remote)
  const contestedTickers: string[] = []

  const mergeOne = (key: string, mine: Holding | undefined, theirs: Holding | undefined, agreed?: string) => {
    const contest = () => contestedTickers.push((mine ?? theirs)?.tickerData?.ticker || key)
    if (mine && theirs) {
      const [myValue, theirValue] = [holdingSyncValue(mine), holdingSyncValue(theirs)]
      if (myValue === theirValue || theirValue === agreed) return mine
      if (myValue === agreed) return theirs
      contest()
      return preferLocal ? mine : theirs
    }
    if (agreed === undefined) return mine ?? theirs
    // Removed over there, edited here: the removal stands, and the person hears of it.
    if (mine && holdingSyncValue(mine) !== agreed) contest()
    return undefined
  }

  const holdings = [...new Set([...localRows.keys(), ...remoteRows.keys()])].flatMap((key) => {
    const [mine, theirs, agreed] = [
      localRows.get(key) ?? [],
      remoteRows.get(key) ?? [],
      baseline?.get(key) ?? [],
    ]
    if (mine.length > 1 || theirs.length > 1 || agreed.length > 1) return mergeRepeated(mine, theirs, agreed)
    return mergeOne(key, mine[0], theirs[0], agreed[0]) ?? []
  })
  return { holdings: withOwnIds(holdings), contestedTickers }
}
