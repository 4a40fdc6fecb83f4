import { isLive } from './collection'
import type { Portfolio } from './types'
import { withValues } from './withValues'

/** What erasing the cloud's data came to. */
export interface CloudDeleteResult {
  ok: boolean
  /** Of a failure. */
  message?: string
  deleted?: { portfolios: number; personalData: number }
  /** The copies are gone, but the other devices can't be told. */
  markerFailed?: boolean
  /** Present only when it failed. */
  personalDataCleared?: false
}

/** A local portfolio again: the next push makes a new row. */
export const withoutCloud = (portfolio: Portfolio) =>
  withValues(portfolio, { cloudId: undefined, lastSyncedSignature: undefined, unsettled: undefined })

/** After the cloud's copies were erased, the portfolios here are local ones again. */
export const detachPortfoliosFromCloud = (
  portfolios: Portfolio[],
  { ok }: Pick<CloudDeleteResult, 'ok'>,
): Portfolio[] =>
  ok ? portfolios.map((portfolio) => (isLive(portfolio) ? withoutCloud(portfolio) : portfolio)) : portfolios
