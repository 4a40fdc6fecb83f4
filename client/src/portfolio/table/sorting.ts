import type { Holding } from '../../state/portfolio/types'
import type { SortField } from '../columns/columnSettings'

export interface SortState {
  /** Null leaves the holdings as they were added. */
  key: SortField | null
  dir: 'asc' | 'desc'
}

export const UNSORTED: SortState = { key: null, dir: 'desc' }

/**
 * The first press on a column sorts names from A, and amounts from the largest. The second reverses that, the third
 * ends sorting.
 */
export function nextSortState(current: SortState, key: SortField): SortState {
  const first = key === 'ticker' ? 'asc' : 'desc'
  if (current.key !== key) return { key, dir: first }
  if (current.dir === first) return { key, dir: first === 'asc' ? 'desc' : 'asc' }
  return { key: null, dir: current.dir }
}

const AMOUNTS: Record<Exclude<SortField, 'ticker'>, (holding: Holding) => number | undefined> = {
  price: ({ tickerData }) => tickerData.price,
  shares: ({ shares }) => shares,
  value: ({ totalValue }) => totalValue,
  costBasis: ({ bookValue }) => bookValue,
  yield: ({ tickerData }) => tickerData.dividendYield,
  marketCap: ({ tickerData }) => tickerData.marketCap,
}

export function sortHoldings(holdings: readonly Holding[], { key, dir }: SortState): readonly Holding[] {
  if (!key) return holdings
  const compare =
    key === 'ticker'
      ? (a: Holding, b: Holding) => a.tickerData.ticker.localeCompare(b.tickerData.ticker)
      : (a: Holding, b: Holding) => (AMOUNTS[key](a) ?? 0) - (AMOUNTS[key](b) ?? 0)
  return holdings.toSorted((a, b) => (dir === 'asc' ? compare(a, b) : -compare(a, b)))
}

/** The accounts on the screen in the order that the person gave them; new ones come last. */
export function orderedAccounts(order: readonly string[], present: readonly string[]): string[] {
  return [
    ...order.filter((name) => present.includes(name)),
    ...present.filter((name) => !order.includes(name)),
  ]
}
