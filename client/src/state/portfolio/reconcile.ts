// The whole collection against the cloud's copy of it: what to keep, push, remove and adopt. Nothing is sent here.
import { isRecord } from '../../lib/record'
import {
  createPortfolio,
  defaultPortfolioState,
  isLive,
  isPristineDefaultPortfolio,
  newPortfolioId,
} from './collection'
import { linkToRows } from './cloudLinks'
import { detachPortfoliosFromCloud, withoutCloud } from './detachFromCloud'
import { mergeHoldings } from './mergeHoldings'
import { FALLBACK_PORTFOLIO_NAME, nameOrFallback } from './portfolioName'
import { nameInSignature, parseSignatureBaseline, portfolioSignature } from './signature'
import { readCloudHoldings } from './storedHoldings'
import { isSyncBlocked } from './syncMarks'
import type { Portfolio, PortfolioCollection } from './types'

/** One portfolio as the backend keeps it. */
export interface CloudPortfolioRow {
  id: string
  name: string
  holdings: unknown
  sync_enabled: boolean
}

export interface CloudSnapshot {
  rows: CloudPortfolioRow[]
  /** Rows that another device removed. */
  deleted?: { id: string }[]
  portfolioSyncEnabled?: boolean
}

export interface PortfolioMerge {
  portfolioId: string
  contestedTickers: string[]
}

export interface ReconcileResult {
  state: PortfolioCollection
  /** Cloud ids of rows that became new portfolios here. */
  adoptedCloudIds: string[]
  /** Local ids to push. */
  pushIds: string[]
  /** Cloud ids to remove. */
  tombstoneCloudIds: string[]
  /** Local ids that are gone because another device removed them. */
  remotelyDeletedIds: string[]
  merges: PortfolioMerge[]
  portfolioSyncDisabledRemotely: boolean
}

export function reconcilePortfolios(
  collection: PortfolioCollection,
  snapshot: CloudSnapshot | CloudPortfolioRow[],
  nowMs = Date.now(),
): ReconcileResult {
  const cloud: CloudSnapshot = Array.isArray(snapshot) ? { rows: snapshot } : snapshot
  const result: ReconcileResult = {
    state: collection,
    adoptedCloudIds: [],
    pushIds: [],
    tombstoneCloudIds: [],
    remotelyDeletedIds: [],
    merges: [],
    portfolioSyncDisabledRemotely: cloud.portfolioSyncEnabled === false,
  }
  if (result.portfolioSyncDisabledRemotely) {
    const portfolios = detachPortfoliosFromCloud(collection.portfolios, { ok: true })
    result.state = keepIfSame(collection, portfolios, collection.activeId)
    return result
  }

  const known = cloud.rows.filter((row) => isRecord(row) && typeof row.id === 'string')
  const rows = new Map(known.map((row) => [row.id, row]))
  const deletedIds = new Set((cloud.deleted ?? []).filter(isRecord).map(({ id }) => id))
  const usable = new Map(
    [...rows].filter(([id, { sync_enabled }]) => sync_enabled === true && !deletedIds.has(id)),
  )

  const push = (portfolio: Portfolio) => {
    if (isSyncBlocked(portfolio, nowMs) || isPristineDefaultPortfolio(portfolio)) return
    if (!result.pushIds.includes(portfolio.id)) result.pushIds.push(portfolio.id)
  }

  const reconcile = (portfolio: Portfolio): Portfolio => {
    const { id, cloudId } = portfolio
    if (!isLive(portfolio)) {
      if (cloudId && usable.has(cloudId)) result.tombstoneCloudIds.push(cloudId)
      return portfolio
    }
    if (!cloudId) {
      push(portfolio)
      return portfolio
    }
    if (deletedIds.has(cloudId)) {
      result.remotelyDeletedIds.push(id)
      return { ...portfolio, deletedAt: new Date(nowMs).toISOString() }
    }
    const row = rows.get(cloudId)
    const isGone = !row && !isSyncBlocked(portfolio, nowMs)
    const next = row ? mergeWithRow(portfolio, row) : isGone ? withoutCloud(portfolio) : portfolio
    // Where a device has switched its sync off, the row is still this portfolio's, with that device's last changes.
    if (!usable.has(cloudId)) push(next)
    return next
  }

  const mergeWithRow = (portfolio: Portfolio, row: CloudPortfolioRow): Portfolio => {
    const { id, name, holdings, lastSyncedSignature, dirtySince } = portfolio
    const { holdings: cloudHoldings, isDamaged } = readCloudHoldings(row.holdings)
    const cloudSignature = portfolioSignature(row.name, cloudHoldings)
    const localSignature = portfolioSignature(name, holdings)
    if (localSignature === cloudSignature) {
      return lastSyncedSignature === cloudSignature
        ? portfolio
        : { ...portfolio, lastSyncedSignature: cloudSignature }
    }
    const cloudName = nameOrFallback(row.name, name)
    const note = (contestedTickers: string[]) => {
      if (contestedTickers.length > 0) result.merges.push({ portfolioId: id, contestedTickers })
    }
    /**
     * What neither side has yet is dirty. It holds all that the cloud has now, so the next merge starts from there:
     * should this push fail, nothing that another device does meanwhile is undone.
     */
    const merged = (changes: Partial<Portfolio>): Portfolio => ({
      ...portfolio,
      ...changes,
      ...(!isDamaged && { lastSyncedSignature: cloudSignature }),
      dirtySince: dirtySince ?? nowMs,
    })
    if (lastSyncedSignature === undefined || isDamaged) {
      // Nothing was agreed on, or the cloud's copy can't tell what changed: what is here counts, and goes up even
      // where pushes are on hold.
      const merge = mergeHoldings(holdings, cloudHoldings, undefined, true)
      note(merge.contestedTickers)
      result.pushIds.push(id)
      return merged({ holdings: merge.holdings })
    }
    if (localSignature === lastSyncedSignature) {
      return { ...portfolio, name: cloudName, holdings: cloudHoldings, lastSyncedSignature: cloudSignature }
    }
    push(portfolio)
    if (cloudSignature === lastSyncedSignature) return portfolio
    const isDirty = dirtySince !== undefined
    const baseline = parseSignatureBaseline(lastSyncedSignature)
    const merge = mergeHoldings(holdings, cloudHoldings, baseline, isDirty)
    note(merge.contestedTickers)
    // As with the holdings: a name that only one side changed wins.
    const agreedName = nameInSignature(lastSyncedSignature)
    const keepsName = name !== agreedName && (cloudName === agreedName || isDirty)
    return merged({ holdings: merge.holdings, name: keepsName ? name : cloudName })
  }

  const linked = linkToRows(collection.portfolios, [...usable.values()])
  const here = linked.map(reconcile)
  const linkedIds = new Set(linked.map(({ cloudId }) => cloudId))
  const adopted = [...usable.values()]
    .filter(({ id }) => !linkedIds.has(id))
    .map((row): Portfolio => {
      const { holdings } = readCloudHoldings(row.holdings)
      result.adoptedCloudIds.push(row.id)
      return {
        ...createPortfolio(nameOrFallback(row.name, FALLBACK_PORTFOLIO_NAME), holdings, row.id),
        id: newPortfolioId(),
        lastSyncedSignature: portfolioSignature(row.name, holdings),
      }
    })
  result.state = settle(collection, [...here, ...adopted])
  return result
}

/** An untouched default gives way to real portfolios, and there is always one live portfolio to show. */
function settle(collection: PortfolioCollection, reconciled: Portfolio[]): PortfolioCollection {
  const hasRealOne = reconciled.some(
    (portfolio) => isLive(portfolio) && !isPristineDefaultPortfolio(portfolio),
  )
  let portfolios = hasRealOne
    ? reconciled.filter((portfolio) => !isPristineDefaultPortfolio(portfolio))
    : reconciled
  if (!portfolios.some(isLive)) portfolios = [...portfolios, ...defaultPortfolioState().portfolios]
  const live = portfolios.filter(isLive)
  const isActiveLive = live.some(({ id }) => id === collection.activeId)
  const next = live.findLast(({ holdings }) => holdings.length > 0) ?? live.at(-1)
  return keepIfSame(collection, portfolios, isActiveLive ? collection.activeId : (next?.id ?? ''))
}

function keepIfSame(
  collection: PortfolioCollection,
  portfolios: Portfolio[],
  activeId: string,
): PortfolioCollection {
  const isSame =
    activeId === collection.activeId &&
    portfolios.length === collection.portfolios.length &&
    portfolios.every((portfolio, i) => portfolio === collection.portfolios[i])
  return isSame ? collection : { portfolios, activeId }
}

export interface ArrivedPortfolio {
  localId: string
  name: string
  holdingCount: number
}

const announce = ({ id, name, holdings }: Portfolio): ArrivedPortfolio => ({
  localId: id,
  name,
  holdingCount: Array.isArray(holdings) ? holdings.length : 0,
})

/** Portfolios that came from another device. */
export const listArrivedPortfolios = (result: ReconcileResult, announced: boolean): ArrivedPortfolio[] =>
  announced
    ? result.state.portfolios
        .filter((portfolio) => isLive(portfolio) && result.adoptedCloudIds.includes(portfolio.cloudId ?? ''))
        .map(announce)
    : []

/** Portfolios that another device removed: the person can undo it. */
export const remotelyDeletedPortfolios = (result: ReconcileResult | null | undefined): ArrivedPortfolio[] =>
  result
    ? result.state.portfolios.filter(({ id }) => result.remotelyDeletedIds.includes(id)).map(announce)
    : []
