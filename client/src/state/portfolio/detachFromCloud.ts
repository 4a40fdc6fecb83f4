import { isLive } from './collection'
import type { Portfolio } from './types'

/** What erasing the cloud's data came to. */
export interface CloudDeleteResult {
  ok: boolean
}

/** A local portfolio again: the next push makes a new row. */
export function withoutCloud({
  cloudId: _id,
  lastSyncedSignature: _signature,
  ...portfolio
}: Portfolio): Portfolio {
  return portfolio
}

const isLinked = (portfolio: Portfolio) =>
  isLive(portfolio) && (portfolio.cloudId !== undefined || portfolio.lastSyncedSignature !== undefined)

/** After the cloud's copies were erased, the portfolios here are local ones again. */
export const detachPortfoliosFromCloud = (portfolios: Portfolio[], { ok }: CloudDeleteResult): Portfolio[] =>
  ok && portfolios.some(isLinked)
    ? portfolios.map((portfolio) => (isLinked(portfolio) ? withoutCloud(portfolio) : portfolio))
    : portfolios
