// The collection in the browser's storage. Without cloud sync it is a person's only copy: one damaged row costs
// that row and nothing else, and a text that can't be read is kept aside before anything is saved over it.
import { STORAGE_KEYS, type StorageKey } from '../../data/storageKeys'
import { isRecord } from '../../lib/record'
import { type KeyValueStorage, readKey, writeKey } from '../../services/storage/browserStorage'
import { moveKey } from '../../services/storage/moveKey'
import { createPortfolio, isPortfolioState, newPortfolioId } from './collection'
import { DEFAULT_PORTFOLIO_NAME, FALLBACK_PORTFOLIO_NAME, nameOrFallback } from './portfolioName'
import { mendedSignature, mendHoldings, withOwnIds } from './storedHoldings'
import type { Portfolio, PortfolioCollection } from './types'

export const PORTFOLIOS_STORAGE_KEY = STORAGE_KEYS.portfolios
/** The one list of holdings from before there were several portfolios. */
export const LEGACY_HOLDINGS_KEY = STORAGE_KEYS.legacyHoldings
export const CLOUD_PORTFOLIO_ID_KEY = STORAGE_KEYS.cloudPortfolioId
export const SYNC_ENABLED_KEY = STORAGE_KEYS.syncEnabled
export const LAST_USER_ID_KEY = STORAGE_KEYS.lastUserId

type Reader = (key: StorageKey) => string | null

function parse(text: string | null): unknown {
  try {
    return text ? JSON.parse(text) : undefined
  } catch {
    return undefined
  }
}

function mendPortfolio(value: unknown): Portfolio | null {
  if (!isRecord(value) || !Array.isArray(value.holdings)) return null
  const stored = value as unknown as Portfolio
  const signature = typeof value.lastSyncedSignature === 'string' ? value.lastSyncedSignature : undefined
  const holdings = mendHoldings(value.holdings, signature)
  const isWhole =
    holdings === value.holdings &&
    typeof value.id === 'string' &&
    typeof value.name === 'string' &&
    (value.deletedAt === null || typeof value.deletedAt === 'string') &&
    (value.liabilities === undefined || Array.isArray(value.liabilities)) &&
    signature === value.lastSyncedSignature
  if (isWhole) return stored
  const { liabilities, lastSyncedSignature: _asStored, ...rest } = stored
  const lastSyncedSignature = mendedSignature(value.name, signature, value.holdings, holdings)
  return {
    ...rest,
    id: typeof value.id === 'string' ? value.id : newPortfolioId(),
    name: nameOrFallback(value.name, FALLBACK_PORTFOLIO_NAME),
    holdings,
    deletedAt: typeof value.deletedAt === 'string' ? value.deletedAt : null,
    ...(Array.isArray(liabilities) && { liabilities }),
    ...(lastSyncedSignature !== undefined && { lastSyncedSignature }),
  }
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

/** The collection to start from; it writes nothing. */
export function loadPortfolioCollection(
  read: Reader,
  legacyHoldingsKey: StorageKey = LEGACY_HOLDINGS_KEY,
  legacyCloudIdKey: StorageKey = CLOUD_PORTFOLIO_ID_KEY,
): PortfolioCollection {
  const stored = mendCollection(parse(read(PORTFOLIOS_STORAGE_KEY)))
  if (stored && isPortfolioState(stored)) return stored
  const legacy = parse(read(legacyHoldingsKey))
  const holdings = Array.isArray(legacy) ? mendHoldings(legacy) : []
  const portfolio = createPortfolio(DEFAULT_PORTFOLIO_NAME, holdings, read(legacyCloudIdKey) ?? undefined)
  return { portfolios: [portfolio], activeId: portfolio.id }
}

export const savePortfolioCollection = (
  collection: PortfolioCollection,
  write: (key: StorageKey, text: string) => void,
) => write(PORTFOLIOS_STORAGE_KEY, JSON.stringify(collection))

/** Keeps the damaged text of a key for somebody who could mend it; `isMended` leaves the key itself as it is. */
export function keepAside(storage: KeyValueStorage, from: StorageKey, { isMended = false } = {}) {
  const text = readKey(storage, from) ?? ''
  const earlier = readKey(storage, STORAGE_KEYS.unreadablePortfolios) ?? ''
  // There is room for one. A mended collection lives on, all but its bad rows. Of two alike the longer holds more: a
  // nearly empty one never takes the place of a full one.
  const wasMended = mendCollection(parse(earlier)) !== null
  const isWorthMore = isMended === wasMended ? text.length > earlier.length : wasMended
  if (earlier && !isWorthMore) return
  if (isMended) writeKey(storage, STORAGE_KEYS.unreadablePortfolios, text)
  else moveKey(storage, from, STORAGE_KEYS.unreadablePortfolios)
}

/** How its owner opens the collection: damaged text is set aside first, so that the next save can't destroy it. */
export function openPortfolioCollection(storage: KeyValueStorage): PortfolioCollection {
  const text = readKey(storage, PORTFOLIOS_STORAGE_KEY)
  const stored = parse(text)
  if (text && !isPortfolioState(stored)) {
    keepAside(storage, PORTFOLIOS_STORAGE_KEY, { isMended: mendCollection(stored) !== null })
  }
  return loadPortfolioCollection((key) => readKey(storage, key))
}
