import { createStore } from '../../../lib/store'
import { safeLocalStorage, writeKey } from '../../../services/storage/browserStorage'
import { storedLanguage } from '../../../services/storage/storedLanguage'
import { toast } from '../../toasts/toasts'
import { activePortfolio, changePortfolio, defaultPortfolioState, isLive } from '../collection'
import { portfolioSignature } from '../signature'
import {
  LEGACY_HOLDINGS_KEY,
  loadPortfolioCollection,
  PORTFOLIOS_STORAGE_KEY,
  savePortfolioCollection,
} from '../storedCollection'
import { markPortfolioDirty } from '../syncMarks'
import type { Holding, PortfolioCollection } from '../types'

const NOT_SAVED = {
  en: 'Your device’s storage is full or switched off: changes to your portfolios last only until this page closes. Free some space, then change anything to save again.',
  fr: 'L’espace de stockage de votre appareil est plein ou désactivé\u00a0: vos changements ne dureront que jusqu’à la fermeture de cette page. Libérez de l’espace, puis changez quelque chose pour enregistrer de nouveau.',
}

function open(): PortfolioCollection {
  const storage = safeLocalStorage()
  return storage ? loadPortfolioCollection(storage) : defaultPortfolioState()
}

/** The one who keeps the portfolios while the application runs: in memory, and on the device after each change. */
export function createPortfolioOwner() {
  const collection = createStore(open())
  let hasWarned = false

  function save() {
    let isSaved = true
    savePortfolioCollection(collection.get(), (key, text) => {
      isSaved = writeKey(safeLocalStorage(), key, text)
    })
    const { holdings } = activePortfolio(collection.get())
    // The assistant reads the active holdings from here.
    if (holdings.length > 0) writeKey(safeLocalStorage(), LEGACY_HOLDINGS_KEY, JSON.stringify(holdings))
    if (isSaved) hasWarned = false
    else if (!hasWarned) {
      hasWarned = true
      toast.error(NOT_SAVED[storedLanguage()], { durationMs: 0 })
    }
  }

  function change(update: (current: PortfolioCollection) => PortfolioCollection): boolean {
    const before = collection.get()
    const next = update(before)
    if (next === before) return false
    collection.set(next)
    save()
    return true
  }

  /**
   * Of the active portfolio, or of another one. Only what a person holds makes it differ from its cloud copy, not
   * today's price.
   */
  function changeHoldings(
    update: (holdings: readonly Holding[]) => readonly Holding[],
    portfolioId = activePortfolio(collection.get()).id,
  ): boolean {
    return change((current) => {
      const portfolio = current.portfolios.find(({ id }) => id === portfolioId)
      if (!portfolio) return current
      const { id, name, holdings } = portfolio
      const next = update(holdings)
      if (next === holdings) return current
      const changed = changePortfolio(current, id, (before) => ({ ...before, holdings: [...next] }))
      return portfolioSignature(name, next) === portfolioSignature(name, holdings)
        ? changed
        : markPortfolioDirty(changed, id, Date.now())
    })
  }

  /** What another tab has saved, with the portfolio that this one shows. */
  function followStorage(event: Pick<StorageEvent, 'key' | 'newValue'>) {
    if (event.key !== PORTFOLIOS_STORAGE_KEY || !event.newValue) return
    const stored = open()
    const { activeId } = collection.get()
    const isStillThere = stored.portfolios.some((portfolio) => portfolio.id === activeId && isLive(portfolio))
    collection.set(isStillThere ? { ...stored, activeId } : stored)
  }

  return {
    collection,
    change,
    changeHoldings,
    followStorage,
    /** The device's portfolios are somebody else's now, or were put back. */
    reopen: () => collection.set(open()),
    /** A change that was made while the storage refused is tried once more when the page is left. */
    saveAgain: () => {
      if (hasWarned) save()
    },
  }
}

export type PortfolioOwner = ReturnType<typeof createPortfolioOwner>
