// Messages about what other devices have changed, with buttons to undo it or to look at it.
import { storedLanguage } from '../../../services/storage/storedLanguage'
import { toast } from '../../toasts/toasts'
import { currencyOfCashTicker, isCashTicker } from '../cashTicker'
import { changePortfolio } from '../collection'
import type { ArrivedPortfolio, PortfolioMerge } from '../merge/reconcile'
import { shownPortfolioName } from '../portfolioName'
import { hasSameContent } from '../signature'
import { markPortfolioDirty } from '../syncMarks'
import type { Holding, PortfolioCollection } from '../types'
import { TEXTS } from './texts'

const SHOWN_MS = 8000
const MOST_NAMES = 3

const textsNow = () => TEXTS[storedLanguage()]
const shownName = ({ name }: ArrivedPortfolio) => shownPortfolioName(name, storedLanguage())

/** Cash has a ticker that only Talvo knows, so it is never shown. */
const shownTicker = (ticker: string) =>
  isCashTicker(ticker) ? `${textsNow().cash} ${currencyOfCashTicker(ticker) ?? ''}`.trimEnd() : ticker

/** Up to three names, and how many more there are. */
function listed(names: readonly string[]): string {
  const given = names.filter((name) => name.trim() !== '')
  const more = given.length > MOST_NAMES ? ` +${given.length - MOST_NAMES}` : ''
  return given.slice(0, MOST_NAMES).join(', ') + more
}

const withCount = (sentence: string, { holdingCount }: ArrivedPortfolio) =>
  holdingCount > 0 ? `${sentence} ${textsNow().holdings(holdingCount)}` : sentence

export function announceArrivals(arrived: readonly ArrivedPortfolio[], view: (id: string) => void) {
  const [first, second] = arrived
  const text = textsNow()
  if (!first) return
  if (second) {
    toast.info(text.severalArrived(arrived.length, listed(arrived.map(shownName))), {
      durationMs: SHOWN_MS,
    })
    return
  }
  toast.info(withCount(text.arrived(shownName(first)), first), {
    durationMs: SHOWN_MS,
    actionLabel: text.view,
    retry: () => view(first.localId),
  })
}

export function announceRemovals(removed: readonly ArrivedPortfolio[], restore: (id: string) => void) {
  const [first, second] = removed
  const text = textsNow()
  if (!first) return
  const message = second
    ? text.severalRemoved(removed.length, listed(removed.map(shownName)))
    : withCount(text.removed(shownName(first)), first)
  toast.info(message, {
    durationMs: SHOWN_MS,
    actionLabel: text.undo,
    retry: () => removed.forEach(({ localId }) => restore(localId)),
  })
}

/** Without `undo`, the message has no button. */
export function announceMerges(merges: readonly Omit<PortfolioMerge, 'contestedIds'>[], undo?: () => void) {
  const tickers = [...new Set(merges.flatMap(({ contestedTickers }) => contestedTickers))]
  if (tickers.length === 0) return
  const text = textsNow()
  const [kept = null, ...others] = new Set(merges.map((merge) => merge.kept))
  const outcomes = tickers.length > 1 ? text.severalKept : text.kept
  const outcome = kept && others.length === 0 ? outcomes[kept] : ''
  toast.info(text.differed(listed(tickers.map(shownTicker)), outcome), {
    durationMs: SHOWN_MS,
    ...(undo && { actionLabel: text.undo, retry: undo }),
  })
}

function withRowsOf(earlier: readonly Holding[], holdings: readonly Holding[], ids: readonly string[]) {
  const isContested = (row: Holding) => ids.includes(row.id)
  const before = new Map(earlier.filter(isContested).map((row) => [row.id, row]))
  const kept = holdings.flatMap((row) => {
    if (!isContested(row)) return [row]
    const own = before.get(row.id)
    before.delete(row.id)
    return own ? [own] : []
  })
  return [...kept, ...before.values()]
}

/**
 * Restores this device's version of the rows that differed in a merge. Everything else from the merge stays, also the
 * links to the account. For the other devices, this is a change like any other.
 */
export const withoutMerges = (
  collection: PortfolioCollection,
  merges: readonly PortfolioMerge[],
  earlier: PortfolioCollection,
) =>
  merges.reduce((current, { portfolioId: id, contestedIds }) => {
    const before = earlier.portfolios.find((portfolio) => portfolio.id === id)
    if (!before || contestedIds.length === 0) return current
    const undone = changePortfolio(current, id, (one) => ({
      ...one,
      holdings: withRowsOf(before.holdings, one.holdings, contestedIds),
    }))
    return markPortfolioDirty(undone, id, Date.now())
  }, collection)

/** Whether this device had other values than the merge has kept. */
export const isUndoable = (
  merged: PortfolioCollection,
  merges: readonly PortfolioMerge[],
  earlier: PortfolioCollection,
) =>
  withoutMerges(merged, merges, earlier).portfolios.some(
    ({ holdings }, i) => !hasSameContent(holdings, merged.portfolios[i]?.holdings ?? []),
  )
