// The collection in the browser's storage. Without cloud sync it is a person's only copy. So a damaged row loses only
// that row, and a text that can't be read is copied to another key before anything overwrites it.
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
/** The single list of holdings that was stored before there could be several portfolios. */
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

/** A stored collection with its damage repaired: the same object when there was none, null when it can't be read. */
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

/** Whether everything in a damaged collection could be repaired, without losing a portfolio or a row. */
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

/** Keeps a copy of a key's damaged text, for a later repair. With `isMended`, the key itself stays as it is. */
export function keepAside(storage: KeyValueStorage, from: StorageKey, { isMended = false } = {}) {
  const text = readKey(storage, from)
  if (!text) return
  const earlier = readKey(storage, STORAGE_KEYS.unreadablePortfolios) ?? ''
  // Only one text is kept. One that couldn't be repaired is more valuable: of a repaired collection only the damaged
  // rows are missing. Between two of the same kind, the longer text wins, so that a nearly empty one never replaces a
  // full one.
  const wasMended = mendCollection(readJson(storage, STORAGE_KEYS.unreadablePortfolios)) !== null
  const isWorthMore = isMended === wasMended ? text.length > earlier.length : wasMended
  if (earlier && !isWorthMore) return
  if (isMended) writeKey(storage, STORAGE_KEYS.unreadablePortfolios, text)
  else moveKey(storage, from, STORAGE_KEYS.unreadablePortfolios)
}

/** The single list of holdings of an older version becomes the first portfolio. */
function firstCollection(storage: KeyValueStorage): PortfolioCollection {
  const stored = readJson(storage, LEGACY_HOLDINGS_KEY)
  const holdings = Array.isArray(stored) ? mendHoldings(stored) : []
  const cloudId = readKey(storage, STORAGE_KEYS.cloudPortfolioId) ?? undefined
  const portfolio = createPortfolio(DEFAULT_PORTFOLIO_NAME, holdings, cloudId)
  return { portfolios: [portfolio], activeId: portfolio.id }
}

/** The collection to start with. A damaged text is copied first, so that the next save can't destroy it. */
export function loadPortfolioCollection(storage: KeyValueStorage): PortfolioCollection {
  const stored = readJson(storage, PORTFOLIOS_STORAGE_KEY)
  const collection = mendCollection(stored)
  if (!isPortfolioState(stored)) {
    keepAside(storage, PORTFOLIOS_STORAGE_KEY, { isMended: collection !== null })
  }
  return collection ?? firstCollection(storage)
}
