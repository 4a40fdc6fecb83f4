import { isLive } from './collection'
import { withoutCloud } from './reconcile'
import type { Portfolio } from './types'

/** What erasing the cloud's data came to. */
export interface CloudDeleteResult {
  ok: boolean
}

/** After the cloud's copies were erased, the portfolios here are local ones again. */
export const detachPortfoliosFromCloud = (portfolios: Portfolio[], { ok }: CloudDeleteResult): Portfolio[] =>
  ok
    ? portfolios.map((portfolio) =>
        isLive(portfolio) && (portfolio.cloudId !== undefined || portfolio.lastSyncedSignature !== undefined)
          ? withoutCloud(portfolio)
          : portfolio,
      )
    : portfolios
