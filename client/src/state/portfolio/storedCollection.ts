// The collection in the browser's storage. Without cloud sync it is a person's only copy: one damaged row costs
// that row and nothing else, and a text that can't be read is kept aside before anything is saved over it.
import { STORAGE_KEYS, type StorageKey } from '../../data/storageKeys'
import { isRecord } from '../../lib/record'
import { type KeyValueStorage, readJson, readKey, writeKey } from '../../services/storage/browserStorage'
import { moveKey } from '../../services/storage/moveKey'
import { createPortfolio, isPortfolioState, newPortfolioId } from './collection'
import { DEFAULT_PORTFOLIO_NAME, FALLBACK_PORTFOLIO_NAME } from './portfolioName'
import { mendedSignature, mendHoldings, withOwnIds } from './storedHoldings'
import type { Portfolio, PortfolioCollection } from './types'
import { withValues } from './withValues'

export const PORTFOLIOS_STORAGE_KEY = STORAGE_KEYS.portfolios
/** The one list of holdings from before there were several portfolios. */
export const LEGACY_HOLDINGS_KEY = STORAGE_KEYS.legacyHoldings

function mendPortfolio(value: unknown): Portfolio | null {
  if (!isRecord(value) || !Array.isArray(value.holdings)) return null
  const stored = value as unknown as Portfolio
  const { id, name, deletedAt, liabilities, lastSyncedSignature } = stored
  const signature = typeof lastSyncedSignature === 'string' ? lastSyncedSignature : undefined
  const holdings = mendHoldings(value.holdings, signature)
  return withValues(stored, {
    id: typeof id === 'string' ? id : newPortfolioId(),
    name: typeof name === 'string' ? name : FALLBACK_PORTFOLIO_NAME,
    holdings,
    deletedAt: typeof deletedAt === 'string' ? deletedAt : null,
    liabilities: Array.isArray(liabilities) ? liabilities : undefined,
    lastSyncedSignature: mendedSignature(name, signature, value.holdings, holdings),
  })
}

/** A stored collection with its damage mended; the same object when there was none, null when it can't be read. */
export function mendCollection(value: unknown): PortfolioCollection | null {
  if (!isRecord(value) || !Array.isArray(value.portfolios)) return null
  const portfolios = value.portfolios.map(mendPortfolio)
  const readable = withOwnIds(portfolios.filter((portfolio) => portfolio !== null))
  const [first] = readable
  if (!first) return null
  const isWhole =
    typeof value.activeId === 'string' &&
    readable.length === portfolios.length &&
    readable.every((portfolio, i) => portfolio === (value.portfolios as unknown[])[i])
  if (isWhole) return value as unknown as PortfolioCollection
  return { portfolios: readable, activeId: typeof value.activeId === 'string' ? value.activeId : first.id }
}

/** Whether nothing of a damaged collection is beyond mending: no portfolio, and no row. */
export function isMendedWhole(value: unknown): boolean {
  const mended = mendCollection(value)?.portfolios
  const stored = mended && (value as PortfolioCollection).portfolios
  return (
    mended?.length === stored?.length &&
    mended !== undefined &&
    mended.every(({ holdings }, i) => holdings.length === stored?.[i]?.holdings.length)
  )
}

export const savePortfolioCollection = (
  collection: PortfolioCollection,
  write: (key: StorageKey, text: string) => void,
) => write(PORTFOLIOS_STORAGE_KEY, JSON.stringify(collection))

/** Keeps the damaged text of a key for somebody who could mend it; `isMended` leaves the key itself as it is. */
export function keepAside(storage: KeyValueStorage, from: StorageKey, { isMended = false } = {}) {
  const text = readKey(storage, from)
  if (!text) return
  const earlier = readKey(storage, STORAGE_KEYS.unreadablePortfolios) ?? ''
  // There is room for one. A mended collection lives on, all but its bad rows. Of two alike the longer holds more: a
  // nearly empty one never takes the place of a full one.
  const wasMended = mendCollection(readJson(storage, STORAGE_KEYS.unreadablePortfolios)) !== null
  const isWorthMore = isMended === wasMended ? text.length > earlier.length : wasMended
  if (earlier && !isWorthMore) return
  if (isMended) writeKey(storage, STORAGE_KEYS.unreadablePortfolios, text)
  else moveKey(storage, from, STORAGE_KEYS.unreadablePortfolios)
}

/** What devices kept before there were several portfolios, as the first of them. */
function firstCollection(storage: KeyValueStorage): PortfolioCollection {
  const stored = readJson(storage, LEGACY_HOLDINGS_KEY)
  const holdings = Array.isArray(stored) ? mendHoldings(stored) : []
  const cloudId = readKey(storage, STORAGE_KEYS.cloudPortfolioId) ?? undefined
  const portfolio = createPortfolio(DEFAULT_PORTFOLIO_NAME, holdings, cloudId)
  return { portfolios: [portfolio], activeId: portfolio.id }
}

/** The collection to start from. Damaged text is set aside first, so that the next save can't destroy it. */
export function loadPortfolioCollection(storage: KeyValueStorage): PortfolioCollection {
  const stored = readJson(storage, PORTFOLIOS_STORAGE_KEY)
  const collection = mendCollection(stored)
  if (!isPortfolioState(stored)) {
    keepAside(storage, PORTFOLIOS_STORAGE_KEY, { isMended: collection !== null })
  }
  return collection ?? firstCollection(storage)
}
