import { isRecord } from '../../lib/record'
import { changePortfolio, isLive } from './collection'
import { accountOf } from './holdingRules'
import type { Holding, Liability, Portfolio, PortfolioCollection } from './types'

const isLiability = (value: unknown): value is Liability =>
  isRecord(value) &&
  typeof value.accountName === 'string' &&
  typeof value.amount === 'number' &&
  Number.isFinite(value.amount) &&
  value.amount > 0 &&
  typeof value.currency === 'string'

/** The debts of one portfolio, without damaged ones. */
export const liabilitiesOf = (portfolio: Portfolio | null | undefined): Liability[] =>
  Array.isArray(portfolio?.liabilities) ? portfolio.liabilities.filter(isLiability) : []

export const allLiabilities = ({ portfolios }: PortfolioCollection) =>
  portfolios.filter(isLive).flatMap(liabilitiesOf)

/** A debt is shown only if there is also a holding in its account. */
export function liabilitiesForAccounts(liabilities: readonly Liability[], holdings: readonly Holding[]) {
  const accounts = new Set(holdings.map(accountOf))
  return liabilities.filter(({ accountName }) => accounts.has(accountName))
}

export const filterLiabilities = (
  collection: PortfolioCollection,
  id: string,
  predicate: (liability: Liability) => boolean,
): PortfolioCollection =>
  changePortfolio(collection, id, (portfolio) => {
    const valid = liabilitiesOf(portfolio)
    const kept = valid.filter(predicate)
    return kept.length === valid.length ? portfolio : { ...portfolio, liabilities: kept }
  })

export const isSameDebt = (a: Liability, b: Liability | undefined) =>
  a.accountName === b?.accountName && a.amount === b.amount && a.currency === b.currency

/** The debts that an import finds in an account replace all earlier ones of that account. */
export function replaceLiabilities(
  collection: PortfolioCollection,
  id: string,
  given: readonly Liability[],
): PortfolioCollection {
  const accounts = new Set(given.map(({ accountName }) => accountName))
  return changePortfolio(collection, id, (portfolio) => {
    const known = liabilitiesOf(portfolio)
    const next = [
      ...known.filter(({ accountName }) => !accounts.has(accountName)),
      ...given.filter(isLiability),
    ]
    const isSame = next.length === known.length && next.every((debt, index) => isSameDebt(debt, known[index]))
    return isSame ? portfolio : { ...portfolio, liabilities: next }
  })
}
