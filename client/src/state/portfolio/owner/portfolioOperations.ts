import {
  addPortfolio,
  duplicatePortfolioInState,
  movePortfolio,
  renamePortfolio,
  restorePortfolio,
  selectPortfolio,
  softDeletePortfolioInState,
} from '../collection'
import type { PortfolioContextValue } from '../portfolioContext'
import type { PortfolioCollection } from '../types'
import type { PortfolioOwner } from './portfolioOwner'

type Operations = Pick<
  PortfolioContextValue,
  | 'setActivePortfolio'
  | 'createPortfolio'
  | 'duplicatePortfolio'
  | 'renamePortfolio'
  | 'softDeletePortfolio'
  | 'restorePortfolio'
  | 'reorderPortfolio'
>

/** What a person can do with whole portfolios. */
export function createPortfolioOperations(owner: PortfolioOwner): Operations {
  /** Null when a limit is reached. */
  const add = (
    make: (current: PortfolioCollection) => { state: PortfolioCollection; newId: string | null },
  ) => {
    const { state, newId } = make(owner.collection.get())
    owner.changePortfolios(() => state)
    return newId
  }
  return {
    setActivePortfolio: (id) => void owner.change((current) => selectPortfolio(current, id)),
    createPortfolio: (name) => add((current) => addPortfolio(current, name)),
    duplicatePortfolio: (id, name) => add((current) => duplicatePortfolioInState(current, id, name)),
    renamePortfolio: (id, name) => owner.changePortfolios((current) => renamePortfolio(current, id, name)),
    softDeletePortfolio: (id) => owner.changePortfolios((current) => softDeletePortfolioInState(current, id)),
    restorePortfolio: (id) => owner.changePortfolios((current) => restorePortfolio(current, id)),
    reorderPortfolio: (id, targetId, position = 'before') =>
      void owner.change((current) => movePortfolio(current, id, targetId, position)),
  }
}
