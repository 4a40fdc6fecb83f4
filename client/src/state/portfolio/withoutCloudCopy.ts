import { STORAGE_KEYS } from '../../data/storageKeys'
import { readKey, safeLocalStorage } from '../../services/storage/browserStorage'
import { isLive, isPristineDefaultPortfolio } from './collection'
import { loadPortfolioCollection } from './storedCollection'
import type { Portfolio } from './types'

export interface LostPortfolio {
  name: string
  /** The cloud has it as it was before the latest changes. */
  isInCloud: boolean
}

/** One that was brought back counts as removed until the cloud has heard of it. */
const isInCloud = ({ cloudId, isRemovedInCloud }: Portfolio) => cloudId !== undefined && !isRemovedInCloud

/** Those on this device that exist nowhere else as they are now. */
export function portfoliosWithoutCloudCopy(): LostPortfolio[] {
  const storage = safeLocalStorage()
  if (!storage) return []
  const isSyncOn = readKey(storage, STORAGE_KEYS.syncEnabled) === 'true'
  return loadPortfolioCollection(storage)
    .portfolios.filter((portfolio) => isLive(portfolio) && !isPristineDefaultPortfolio(portfolio))
    .map((portfolio) => ({ portfolio, isKept: isSyncOn && isInCloud(portfolio) }))
    .filter(({ portfolio, isKept }) => !isKept || portfolio.dirtySince !== undefined)
    .map(({ portfolio: { name }, isKept }) => ({ name, isInCloud: isKept }))
}
