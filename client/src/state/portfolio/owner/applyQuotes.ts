import type { QuotePayload } from '../../../services/market/quoteCache'
import type { RatesMap } from '../../exchangeRates/types'
import { withCostIn } from '../cost'
import { isMarketOpen } from '../marketHours'
import { type PriceViewer, tickerDataForViewer } from '../priceForViewer'
import { isNearStatement, withConfirmedPrice, withPriceOfStatement } from '../statementPrice'
import type { Holding, TickerData } from '../types'
import { withValues } from '../withValues'

/** What an attempt to price one holding came to. */
export type QuoteResult = { kind: 'quote'; quote: QuotePayload } | { kind: 'failed'; hasNoQuote: boolean }

/** How much a value must move to count as changed. */
const CHANGE_THRESHOLD = 0.01

const comparable = ({ cachedAt, ...quote }: TickerData) =>
  // Only these two cases look at when the price was fetched.
  JSON.stringify(quote.delayed || typeof quote.venueOpen !== 'boolean' ? { ...quote, cachedAt } : quote)

const LASTING_FACTS = ['name', 'currency', 'country', 'sector'] as const

const isTold = (fact: string | undefined) => !!fact && fact !== 'Unknown'

/**
 * A new price makes no other security of a holding. An answer that leaves out the currency would turn US dollars into
 * Canadian ones, and one without country and sector would end all refreshes.
 */
function withLastingFacts(quote: TickerData, held: TickerData): TickerData {
  const left = LASTING_FACTS.filter((fact) => !isTold(quote[fact]) && isTold(held[fact]))
  return { ...quote, ...Object.fromEntries(left.map((fact) => [fact, held[fact]])), ticker: held.ticker }
}

/** Null while there is no rate for a row in another currency than the quote's. */
function withQuote(held: Holding, quote: TickerData, rates: RatesMap): Holding | null {
  const known = withLastingFacts(quote, held.tickerData)
  const isMeant = isNearStatement(held, known, rates)
  if (isMeant === false) return withPriceOfStatement(held)
  const converted = withCostIn(known.currency || 'CAD', held, rates)
  if (!isMeant || !converted) return null
  const holding = withConfirmedPrice(converted)
  const tickerData = { ...known, _quoteFailed: false, _quoteFailCount: 0 }
  const totalValue = holding.shares * quote.price
  // The same object where nothing changed: its row isn't drawn again. A purchase at another price changes the value
  // alone.
  const isSameValue = holding.totalValue === totalValue
  if (isSameValue && holding === held && comparable(holding.tickerData) === comparable(tickerData))
    return holding
  return { ...holding, tickerData, totalValue }
}

function withFailure(holding: Holding, hasNoQuote: boolean): Holding {
  const { _quoteFailed, _quoteFailCount = 0 } = holding.tickerData
  if (_quoteFailed && !hasNoQuote) return holding
  const count = _quoteFailCount + (hasNoQuote ? 1 : 0)
  const tickerData = { ...holding.tickerData, _quoteFailed: true, _quoteFailCount: count }
  return {
    ...holding,
    tickerData: hasNoQuote ? withValues(tickerData, { _mayBeListed: undefined }) : tickerData,
  }
}

/**
 * Puts the results into the holdings of this moment, by id: whoever was removed meanwhile stays away, and an edited
 * count of shares is the one that is multiplied.
 */
export function applyQuotes(
  holdings: readonly Holding[],
  results: ReadonlyMap<string, QuoteResult>,
  viewer: PriceViewer,
  nowMs: number,
  rates: RatesMap = { CAD: 1 },
): { holdings: readonly Holding[]; changedIds: string[]; awaitsRates: boolean } {
  const marketOpen = isMarketOpen(nowMs)
  let awaitsRates = false
  const changedIds: string[] = []
  const next = holdings.map((holding) => {
    const result = results.get(holding.id)
    if (!result) return holding
    if (result.kind === 'failed') return withFailure(holding, result.hasNoQuote)
    const priced = withQuote(holding, tickerDataForViewer(result.quote, viewer, marketOpen), rates)
    if (!priced) {
      awaitsRates = true
      return holding
    }
    if (Math.abs(priced.totalValue - holding.totalValue) > CHANGE_THRESHOLD) changedIds.push(holding.id)
    return priced
  })
  const isSame = next.every((holding, index) => holding === holdings[index])
  return { holdings: isSame ? holdings : next, changedIds, awaitsRates }
}
