import { createStore } from '../../../lib/store'
import { track } from '../../../services/analytics/track'
import { haptic } from '../../../services/hosts/haptics'
import { readCachedRates } from '../../exchangeRates/cachedRates'
import { cashTickerFor } from '../cashTicker'
import { personHere, watchForDeparture } from '../../session/session'
import { activePortfolio } from '../collection'
import { applyHoldingEdit } from '../holdingEdit'
import { accountOf, STANDARD_ACCOUNT } from '../holdingRules'
import { filterLiabilities } from '../liabilities'
import { isMarketOpen } from '../marketHours'
import type { LastAdded, PortfolioContextValue } from '../portfolioContext'
import { type PriceViewer, tickerDataForViewer } from '../priceForViewer'
import type { Holding, TickerData } from '../types'
import { withPurchase } from './addHolding'
import { withImport } from './importHoldings'
import type { PortfolioOwner } from './portfolioOwner'
import { createRemovedHoldings } from './removedHoldings'

type Operations = Pick<
  PortfolioContextValue,
  | 'addHolding'
  | 'addCashHolding'
  | 'updateHolding'
  | 'setMerOverride'
  | 'removeHolding'
  | 'restoreHolding'
  | 'removeAccount'
  | 'beginImport'
>

const trackAdded = ({ name = '' }: TickerData) =>
  track('holding_added', { is_etf: name.toLowerCase().includes('etf') })

/** Only rates that were fetched: a cost that is converted with them stays converted. */
const latestRates = () => readCachedRates()?.rates

/** What a person can do with the holdings of the active portfolio. */
export function createHoldingOperations(owner: PortfolioOwner, getViewer: () => PriceViewer) {
  const lastAdded = createStore<LastAdded | null>(null)
  const { removeHolding, restoreHolding } = createRemovedHoldings(owner)
  const hasLeft = watchForDeparture()
  const activeId = () => activePortfolio(owner.collection.get()).id

  const changeOne = (id: string, change: (holding: Holding) => Holding) =>
    void owner.changeHoldings((holdings) => {
      const next = holdings.map((holding) => (holding.id === id ? change(holding) : holding))
      return next.some((holding, index) => holding !== holdings[index]) ? next : holdings
    })

  const removeWhere = (isGone: (holding: Holding) => boolean) =>
    void owner.changeHoldings((holdings) =>
      holdings.some(isGone) ? holdings.filter((holding) => !isGone(holding)) : holdings,
    )

  const operations: Operations = {
    addHolding(given, amount, inShares, accountName, bookValue, { portfolioId } = {}) {
      const quote = tickerDataForViewer(given, getViewer(), isMarketOpen())
      const purchase = { quote, amount, inShares, accountName, bookValue, isAtQuotedPrice: true }
      // On a new device, the account's portfolios may have replaced the empty one while the price was on its way.
      const isReplaced = !hasLeft() && owner.collection.get().portfolios.every(({ id }) => id !== portfolioId)
      const isAdded = owner.changeHoldings(
        (holdings) => withPurchase(holdings, purchase, Date.now(), latestRates()) ?? holdings,
        isReplaced ? undefined : portfolioId,
      )
      if (!isAdded) return false
      trackAdded(quote)
      haptic('confirm')
      const { ticker, currency = 'CAD' } = quote
      lastAdded.set({ ticker, accountName: accountName || STANDARD_ACCOUNT, currency, atMs: Date.now() })
      return true
    },
    addCashHolding(amount, accountName, currency = 'CAD') {
      const quote = { name: 'Cash', price: 1, sector: 'Cash', country: 'Cash', dividendYield: 0 }
      operations.addHolding(
        { ...quote, ticker: cashTickerFor(currency), currency },
        amount,
        false,
        accountName,
      )
    },
    updateHolding: (id, shares, bookValue, price) =>
      changeOne(id, (holding) => applyHoldingEdit(holding, shares, bookValue, price)),
    setMerOverride: (id, percent) =>
      changeOne(id, (holding) => ({ ...holding, merOverride: Number.isFinite(percent) ? percent : null })),
    removeHolding(id) {
      track('holding_removed')
      removeHolding(id)
    },
    restoreHolding,
    removeAccount(accountName) {
      owner.change((current) =>
        filterLiabilities(current, activeId(), (liability) => liability.accountName !== accountName),
      )
      removeWhere((holding) => accountOf(holding) === accountName)
    },
    beginImport(portfolioId) {
      const before = owner.collection.get()
      const person = personHere()?.user.id
      return ({ purchases, ...imported }) => {
        // The person has signed out meanwhile: adding the holding now would bring their portfolio back.
        if (personHere()?.user.id !== person) return
        const rates = latestRates()
        const [viewer, marketOpen] = [getViewer(), isMarketOpen()]
        const seen = purchases.map((purchase) => ({
          ...purchase,
          quote: tickerDataForViewer(purchase.quote, viewer, marketOpen),
        }))
        owner.changePortfolios((current) =>
          withImport(current, portfolioId, { ...imported, purchases: seen }, before, Date.now(), rates),
        )
        for (const { quote } of seen) trackAdded(quote)
      }
    },
  }
  return { operations, lastAdded }
}
