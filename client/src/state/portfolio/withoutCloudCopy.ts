import { STORAGE_KEYS } from '../../data/storageKeys'
import { type KeyValueStorage, readKey, safeLocalStorage } from '../../services/storage/browserStorage'
import { isLive, isPristineDefaultPortfolio } from './collection'
import { liabilitiesOf } from './liabilities'
import { loadPortfolioCollection } from './storedCollection'
import type { Portfolio } from './types'

export interface LostPortfolio {
  name: string
  /** Whether the account has it, perhaps in an older version. */
  isInCloud: boolean
  /** Stands for its margin debts: those are never synced. */
  isDebt?: true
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
    .flatMap(({ portfolio, isKept }): LostPortfolio[] => {
      const { name, dirtySince } = portfolio
      if (!isKept) return [{ name, isInCloud: false }]
      const hasDebts = liabilitiesOf(portfolio).length > 0
      return [
        ...(dirtySince === undefined ? [] : [{ name, isInCloud: true }]),
        ...(hasDebts ? [{ name, isInCloud: true, isDebt: true as const }] : []),
      ]
    })
}
