import { STORAGE_KEYS } from '../../data/storageKeys'
import { readKey, safeLocalStorage } from '../../services/storage/browserStorage'
import { isLive, isPristineDefaultPortfolio } from './collection'
import { loadPortfolioCollection } from './storedCollection'
import type { Portfolio } from './types'

/** One that was brought back counts as removed until the cloud has heard of it. */
const hasCloudCopy = ({ cloudId, isRemovedInCloud, dirtySince }: Portfolio) =>
  cloudId !== undefined && !isRemovedInCloud && dirtySince === undefined

/** Those on this device that exist nowhere else as they are now, by name. */
export function portfoliosWithoutCloudCopy(): string[] {
  const storage = safeLocalStorage()
  if (!storage) return []
  const isSyncOn = readKey(storage, STORAGE_KEYS.syncEnabled) === 'true'
  return loadPortfolioCollection(storage)
    .portfolios.filter((portfolio) => isLive(portfolio) && !isPristineDefaultPortfolio(portfolio))
    .filter((portfolio) => !isSyncOn || !hasCloudCopy(portfolio))
    .map(({ name }) => name)
}
