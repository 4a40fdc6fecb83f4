import { createStore } from '../../../lib/store'
import type { RatesMap } from '../../exchangeRates/types'
import { activePortfolio } from '../collection'
import { accountOf } from '../holdingRules'
import type { PriceViewer } from '../priceForViewer'
import { refreshFailed, refreshSucceeded } from '../refreshOutcome'
import type { Holding, PortfolioCollection } from '../types'
import { applyQuotes } from './applyQuotes'
import type { PortfolioOwner } from './portfolioOwner'
import { createQuoteRefresher, type QuoteRefresh } from './quoteRefresher'
import { tellRefreshOutcome } from './refreshNotices'

export interface RefreshState {
  isRefreshing: boolean
  lastRefreshed: Date | null
  /** Null until a refresh has tried something. */
  lastAttemptFailed: boolean | null
  lastDeferredCount: number
}

interface Viewer {
  isSignedIn: boolean
  viewer: PriceViewer
}

function after(state: RefreshState, outcome: QuoteRefresh['outcome']): RefreshState {
  const lastRefreshed = refreshSucceeded(outcome) ? new Date() : state.lastRefreshed
  const settled = { ...state, isRefreshing: false, lastRefreshed }
  return outcome.attempted === 0
    ? settled
    : { ...settled, lastAttemptFailed: refreshFailed(outcome), lastDeferredCount: outcome.deferred }
}

/** When the newest of these prices was taken: a page that can't refresh them tells their age all the same. */
function pricedAt(holdings: readonly Holding[]): Date | null {
  const times = holdings
    .map(({ tickerData }) => Date.parse(tickerData.cachedAt ?? ''))
    .filter(Number.isFinite)
  return times.length > 0 ? new Date(Math.max(...times)) : null
}

/** A backend that is still waking up says nothing of a single holding. */
const saysAnything = ({ results }: QuoteRefresh) =>
  [...results.values()].some((result) => result.kind === 'quote' || result.hasNoQuote)

/** Brings the active portfolio's prices up to date; before all of them, what other devices hold. */
export function createPriceRefresh(owner: PortfolioOwner, syncFirst = async () => {}) {
  const state = createStore<RefreshState>({
    isRefreshing: false,
    lastRefreshed: null,
    lastAttemptFailed: null,
    lastDeferredCount: 0,
  })
  const askForQuotes = createQuoteRefresher()
  let person: Viewer = { isSignedIn: false, viewer: { signedIn: false } }
  let rates: RatesMap | undefined
  let awaitsRates = false

  async function refresh(
    force: boolean,
    isWanted: (holding: Holding) => boolean = () => true,
    isOpening = false,
  ) {
    const { id, holdings } = activePortfolio(owner.collection.get())
    const answer = await askForQuotes(holdings.filter(isWanted), { force, isSignedIn: person.isSignedIn })
    const { results, outcome } = answer
    let changedIds: string[] = []
    if (isOpening && !saysAnything(answer)) return { outcome, changedIds }
    owner.changeHoldings((current) => {
      const applied = applyQuotes(current, results, person.viewer, Date.now(), rates)
      changedIds = applied.changedIds
      awaitsRates ||= applied.awaitsRates
      return applied.holdings
    }, id)
    return { outcome, changedIds }
  }

  async function refreshActive(force: boolean, isOpening = false) {
    state.set((current) => ({ ...current, isRefreshing: true }))
    const result = await refresh(force, undefined, isOpening)
    state.set((current) => after(current, result.outcome))
    return result
  }

  return {
    state,
    /** Whose prices these are: guests see the last close. */
    setPerson(next: Viewer) {
      person = next
    },
    /** Fetched ones only: what is converted at them stays so. */
    setRates(next: RatesMap) {
      rates = next
      if (awaitsRates) void refreshActive(false)
      awaitsRates = false
    },
    getViewer: () => person.viewer,
    /** In the background, without a word; also when a portfolio comes on the screen. */
    async refreshQuietly({ isOpening = false } = {}) {
      const { holdings } = activePortfolio(owner.collection.get())
      if (isOpening) state.set((current) => ({ ...current, lastRefreshed: pricedAt(holdings) }))
      if (holdings.length > 0) await refreshActive(false, isOpening)
    },
    /** Rows of other devices come with old prices. `before` is what was here when they came. */
    async refreshArrived(before: PortfolioCollection) {
      const [earlier, { id, holdings }] = [activePortfolio(before), activePortfolio(owner.collection.get())]
      // One that comes on the screen asks for all its prices.
      if (earlier.id !== id || earlier.holdings.length === 0) return
      const known = new Set(earlier.holdings.map(({ tickerData }) => tickerData))
      // A price without a time was typed, or comes from a statement.
      const hasArrived = ({ tickerData }: Holding) => !known.has(tickerData) && Boolean(tickerData.cachedAt)
      if (holdings.some(hasArrived)) await refresh(false, hasArrived, true)
    },
    /** Both answer the ids of the holdings whose value changed. */
    async refreshAll() {
      state.set((current) => ({ ...current, isRefreshing: true }))
      await syncFirst()
      const { outcome, changedIds } = await refreshActive(true)
      tellRefreshOutcome(outcome)
      return changedIds
    },
    async refreshAccount(accountName: string) {
      const { outcome, changedIds } = await refresh(true, (holding) => accountOf(holding) === accountName)
      tellRefreshOutcome(outcome)
      return changedIds
    },
  }
}
