import { withFreshestQuotes } from './freshestQuotes'
import { mergeHoldings } from './mergeHoldings'
import { nameOrFallback } from '../portfolioName'
import { nameInSignature, parseSignatureBaseline, portfolioSignature } from '../signature'
import { readCloudHoldings } from '../storedHoldings'
import type { CloudPortfolioRow, Portfolio } from '../types'
import { withValues } from '../withValues'
import { withRowsPricedHere } from './pricedHere'

export interface MergedPortfolio {
  portfolio: Portfolio
  push: 'never' | 'unless blocked' | 'always'
  /** Tickers that both sides changed, each in its own way. */
  contestedTickers: string[]
}

/** A portfolio with its copy in the cloud. What both last agreed on tells which of them has changed. */
export function mergePortfolio(portfolio: Portfolio, row: CloudPortfolioRow, nowMs: number): MergedPortfolio {
  const { name, holdings, lastSyncedSignature, dirtySince } = portfolio
  const { holdings: cloudRows, isDamaged } = readCloudHoldings(row.holdings)
  const cloudHoldings = withRowsPricedHere(cloudRows, holdings)
  const cloudName = nameOrFallback(row.name, name)
  const cloudSignature = portfolioSignature(row.name, cloudHoldings)
  const localSignature = portfolioSignature(name, holdings)
  const inStep = withValues(portfolio, { lastSyncedSignature: cloudSignature })
  if (localSignature === cloudSignature) {
    // Also when the answer to its push was lost.
    const settled = withValues(inStep, { dirtySince: undefined })
    return { portfolio: settled, push: 'never', contestedTickers: [] }
  }

  // A damaged copy can't tell what was removed or changed.
  const agreed = isDamaged ? undefined : lastSyncedSignature
  if (localSignature === agreed) {
    const asInCloud = {
      ...inStep,
      name: cloudName,
      holdings: withFreshestQuotes(cloudHoldings, holdings),
    }
    return { portfolio: asInCloud, push: 'never', contestedTickers: [] }
  }
  if (cloudSignature === agreed) return { portfolio, push: 'unless blocked', contestedTickers: [] }

  // Where nothing was agreed on, what is here counts, and goes up even where pushes are on hold.
  const prefersLocal = agreed === undefined || dirtySince !== undefined
  const merged = mergeHoldings(holdings, cloudHoldings, parseSignatureBaseline(agreed), prefersLocal)
  // As with the holdings: a name that only one side changed wins.
  const agreedName = nameInSignature(agreed)
  const keepsName = name !== agreedName && (cloudName === agreedName || prefersLocal)
  return {
    portfolio: {
      // The outcome holds all that the cloud has now, so the next merge starts from there: should the push fail,
      // nothing that another device does meanwhile is undone.
      ...(isDamaged ? portfolio : inStep),
      name: keepsName ? name : cloudName,
      holdings: merged.holdings,
      dirtySince: dirtySince ?? nowMs,
    },
    push: agreed === undefined ? 'always' : 'unless blocked',
    contestedTickers: merged.contestedTickers,
  }
}
