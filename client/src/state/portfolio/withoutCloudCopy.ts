import { STORAGE_KEYS } from '../../data/storageKeys'
import { type KeyValueStorage, readKey, safeLocalStorage } from '../../services/storage/browserStorage'
import { isLive, isPristineDefaultPortfolio } from './collection'
import { loadPortfolioCollection } from './storedCollection'
import type { Portfolio } from './types'

export interface LostPortfolio {
  name: string
  /** Whether the account has an older version of it. */
  isInCloud: boolean
}

/** A portfolio that was restored counts as removed until the account knows about it. */
const isInCloud = ({ cloudId, isRemovedInCloud }: Portfolio) => cloudId !== undefined && !isRemovedInCloud

/** The portfolios on this device whose current content isn't stored anywhere else. */
export function portfoliosWithoutCloudCopy(
  storage: KeyValueStorage | null = safeLocalStorage(),
): LostPortfolio[] {
  if (!storage) return []
  const isSyncOn = readKey(storage, STORAGE_KEYS.syncEnabled) === 'true'
  return loadPortfolioCollection(storage)
    .portfolios.filter((portfolio) => isLive(portfolio) && !isPristineDefaultPortfolio(portfolio))
    .map((portfolio) => ({ portfolio, isKept: isSyncOn && isInCloud(portfolio) }))
    .filter(({ portfolio, isKept }) => !isKept || portfolio.dirtySince !== undefined)
    .map(({ portfolio: { name }, isKept }) => ({ name, isInCloud: isKept }))
}
