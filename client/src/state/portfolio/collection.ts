// What can be done with the collection of portfolios. Every operation returns a new object, or the same one when
// nothing changed: its owner then has nothing to save or to sync.
import type { Language } from '../../lib/language'
import { isRecord } from '../../lib/record'
import { DEFAULT_PORTFOLIO_NAME, sanitizePortfolioName, shownPortfolioName } from './portfolioName'
import type { Holding, Portfolio, PortfolioCollection, PortfolioSummary } from './types'

/** Removed portfolios don't count. */
export const MAX_PORTFOLIOS = 10

export const newUuid = (): string => crypto.randomUUID()
export const newPortfolioId = newUuid

export const isLive = ({ deletedAt }: Portfolio) => deletedAt === null

export const createPortfolio = (name: string, holdings: Holding[] = [], cloudId?: string): Portfolio => ({
  id: newUuid(),
  name,
  holdings,
  deletedAt: null,
  ...(cloudId !== undefined && { cloudId }),
})

export function defaultPortfolioState(): PortfolioCollection {
  const portfolio = createPortfolio(DEFAULT_PORTFOLIO_NAME)
  return { portfolios: [portfolio], activeId: portfolio.id }
}

const isStoredHolding = (value: unknown) =>
  isRecord(value) && typeof value.id === 'string' && typeof value.shares === 'number'

const isStoredPortfolio = (value: unknown) =>
  isRecord(value) &&
  typeof value.id === 'string' &&
  typeof value.name === 'string' &&
  Array.isArray(value.holdings) &&
  value.holdings.every(isStoredHolding) &&
  (value.deletedAt === null || typeof value.deletedAt === 'string') &&
  (value.liabilities === undefined || Array.isArray(value.liabilities))

export const isPortfolioState = (value: unknown): value is PortfolioCollection =>
  isRecord(value) &&
  Array.isArray(value.portfolios) &&
  value.portfolios.length > 0 &&
  value.portfolios.every(isStoredPortfolio) &&
  typeof value.activeId === 'string'

/** Whether a portfolio is still the untouched default with which every device starts. */
export const isPristineDefaultPortfolio = (portfolio: Portfolio) =>
  !portfolio.cloudId &&
  isLive(portfolio) &&
  portfolio.holdings.length === 0 &&
  portfolio.name === DEFAULT_PORTFOLIO_NAME

/** Whether a stored collection holds nothing but that default. */
export const isUntouchedCollection = (value: unknown) =>
  isPortfolioState(value) &&
  value.portfolios.length === 1 &&
  value.portfolios.every(isPristineDefaultPortfolio)

/** For the single list of holdings that was stored before there could be several portfolios. */
export const isUntouchedList = (value: unknown) => Array.isArray(value) && value.length === 0

/** The portfolio to show, even if the active id names none. */
export function activePortfolio({ portfolios, activeId }: PortfolioCollection): Portfolio {
  return (
    portfolios.find((portfolio) => isLive(portfolio) && portfolio.id === activeId) ??
    portfolios.find(isLive) ??
    portfolios[0] ??
    createPortfolio(DEFAULT_PORTFOLIO_NAME)
  )
}

export const portfolioSummaries = (
  { portfolios }: PortfolioCollection,
  language: Language,
): PortfolioSummary[] =>
  portfolios.filter(isLive).map(({ id, name, holdings, deletedAt, syncBlockedUntil }) => ({
    id,
    name: shownPortfolioName(name, language),
    holdingsCount: holdings.length,
    deletedAt,
    syncBlockedUntil: syncBlockedUntil ?? null,
  }))

/** Replaces one portfolio. If `change` returns the portfolio unchanged, this returns the same collection. */
export function changePortfolio(
  collection: PortfolioCollection,
  id: string,
  change: (portfolio: Portfolio) => Portfolio,
): PortfolioCollection {
  const place = collection.portfolios.findIndex((portfolio) => portfolio.id === id)
  const before = collection.portfolios[place]
  const after = before && change(before)
  return after && after !== before
    ? { ...collection, portfolios: collection.portfolios.with(place, after) }
    : collection
}

export function selectPortfolio(collection: PortfolioCollection, id: string): PortfolioCollection {
  const selectable = collection.portfolios.some((portfolio) => isLive(portfolio) && portfolio.id === id)
  return selectable && id !== collection.activeId ? { ...collection, activeId: id } : collection
}

interface Added {
  state: PortfolioCollection
  /** Null when the limit is reached, or the source is missing. */
  newId: string | null
}

const isFull = ({ portfolios }: PortfolioCollection) => portfolios.filter(isLive).length >= MAX_PORTFOLIOS

const append = ({ portfolios }: PortfolioCollection, portfolio: Portfolio): Added => ({
  state: { portfolios: [...portfolios, portfolio], activeId: portfolio.id },
  newId: portfolio.id,
})

export function addPortfolio(collection: PortfolioCollection, name = ''): Added {
  if (isFull(collection)) return { state: collection, newId: null }
  const shownName = sanitizePortfolioName(name) || `Portfolio ${collection.portfolios.length + 1}`
  return append(collection, createPortfolio(shownName))
}

export function duplicatePortfolioInState(collection: PortfolioCollection, id: string, name = ''): Added {
  const source = collection.portfolios.find((portfolio) => isLive(portfolio) && portfolio.id === id)
  if (!source || isFull(collection)) return { state: collection, newId: null }
  const shownName = sanitizePortfolioName(name) || sanitizePortfolioName(source.name) || source.name
  const holdings = source.holdings.map((holding) => ({ ...holding, id: newUuid() }))
  return append(collection, createPortfolio(shownName, holdings))
}

export function renamePortfolio(
  collection: PortfolioCollection,
  id: string,
  name: string,
): PortfolioCollection {
  const shownName = sanitizePortfolioName(name)
  return changePortfolio(collection, id, (portfolio) =>
    shownName && shownName !== portfolio.name ? { ...portfolio, name: shownName } : portfolio,
  )
}

/** Marks a portfolio as removed. The last one that is left can't be removed. */
export function softDeletePortfolioInState(
  collection: PortfolioCollection,
  id: string,
  nowMs = Date.now(),
): PortfolioCollection {
  const othersLive = collection.portfolios.filter((portfolio) => isLive(portfolio) && portfolio.id !== id)
  const next = othersLive.at(-1)
  if (!next) return collection
  const changed = changePortfolio(collection, id, (portfolio) =>
    isLive(portfolio) ? { ...portfolio, deletedAt: new Date(nowMs).toISOString() } : portfolio,
  )
  return changed !== collection && collection.activeId === id ? { ...changed, activeId: next.id } : changed
}

export const restorePortfolio = (collection: PortfolioCollection, id: string): PortfolioCollection =>
  changePortfolio(collection, id, (portfolio) =>
    isLive(portfolio) ? portfolio : { ...portfolio, deletedAt: null },
  )

/**
 * Leaves out removed portfolios, except the latest, which can still be brought back, and those that the account doesn't
 * know to be removed yet.
 */
export function withoutOldRemovals<Collection extends PortfolioCollection>(
  collection: Collection,
): Collection {
  const latest = collection.portfolios
    .map(({ deletedAt }) => deletedAt ?? '')
    .sort()
    .at(-1)
  const isNeeded = ({ deletedAt, cloudId, isRemovedInCloud }: Portfolio) =>
    deletedAt === null || deletedAt === latest || (cloudId !== undefined && !isRemovedInCloud)
  return { ...collection, portfolios: collection.portfolios.filter(isNeeded) }
}

export function movePortfolio(
  collection: PortfolioCollection,
  id: string,
  targetId: string,
  position: 'before' | 'after' = 'before',
): PortfolioCollection {
  const moved = collection.portfolios.find((portfolio) => portfolio.id === id)
  const others = collection.portfolios.filter((portfolio) => portfolio.id !== id)
  const target = others.findIndex((portfolio) => portfolio.id === targetId)
  if (!moved || target < 0) return collection
  const portfolios = others.toSpliced(position === 'after' ? target + 1 : target, 0, moved)
  const isSameOrder = portfolios.every((portfolio, i) => portfolio === collection.portfolios[i])
  return isSameOrder ? collection : { ...collection, portfolios }
}

/**
 * The holdings of all portfolios that aren't removed; for the active one, `activeHoldings` counts. Null when none of
 * them is active.
 */
export function allLiveHoldings(
  portfolios: readonly Portfolio[],
  activeId: string,
  activeHoldings: Holding[],
): Holding[] | null {
  const live = portfolios.filter(isLive)
  if (!live.some(({ id }) => id === activeId)) return null
  return live.flatMap(({ id, holdings }) => (id === activeId ? activeHoldings : holdings))
}
