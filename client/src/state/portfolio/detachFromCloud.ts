import { isLive } from './collection'
import type { Portfolio } from './types'
import { withValues } from './withValues'

/** The result of erasing the account's copies. */
export interface CloudDeleteResult {
  ok: boolean
  /** Why it failed. */
  message?: string
  deleted?: { portfolios: number; personalData: number }
  /** The copies are erased, but the other devices couldn't be told. */
  markerFailed?: boolean
  /** Missing when the financial profile was erased as well. */
  personalDataCleared?: false
}

/** Makes the portfolio a purely local one: the next sync creates a new copy in the account. */
export const withoutCloud = (portfolio: Portfolio) =>
  withValues(portfolio, { cloudId: undefined, lastSyncedSignature: undefined, unsettled: undefined })

/** After the account's copies were erased, the portfolios on this device are local ones again. */
export const detachPortfoliosFromCloud = (
  portfolios: Portfolio[],
  { ok }: Pick<CloudDeleteResult, 'ok'>,
): Portfolio[] =>
  ok ? portfolios.map((portfolio) => (isLive(portfolio) ? withoutCloud(portfolio) : portfolio)) : portfolios
