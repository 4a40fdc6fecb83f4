import { withFreshestQuotes } from './freshestQuotes'
import { type MergedHoldings, mergeHoldings } from './mergeHoldings'
import { nameOrFallback } from '../portfolioName'
import { nameInSignature, parseSignatureBaseline, portfolioSignature } from '../signature'
import { readCloudHoldings } from '../storedHoldings'
import type { CloudPortfolioRow, Portfolio } from '../types'
import { withValues } from '../withValues'
import { withRowsPricedHere } from './pricedHere'

/** What both sides have changed differently. */
export interface Contest extends Pick<MergedHoldings, 'contestedTickers' | 'contestedIds'> {
  /**
   * Whose version was kept: this device's, because it was still to be sent, or the one that was sent last. Null when
   * one side had removed a row: it stays removed.
   */
  kept: 'ours' | 'latest' | null
}

export interface MergedPortfolio {
  portfolio: Portfolio
  push: 'never' | 'unless blocked' | 'always'
  contest?: Contest
}

/**
 * Merges a portfolio with its copy in the account. The last state on which both agreed shows which side has changed.
 */
export function mergePortfolio(portfolio: Portfolio, row: CloudPortfolioRow, nowMs: number): MergedPortfolio {
  const { name, holdings, lastSyncedSignature, dirtySince } = portfolio
  const { holdings: cloudRows, isDamaged } = readCloudHoldings(row.holdings)
  const cloudHoldings = withRowsPricedHere(cloudRows, holdings)
  const cloudName = nameOrFallback(row.name, name)
  const cloudSignature = portfolioSignature(row.name, cloudHoldings)
  const localSignature = portfolioSignature(name, holdings)
  const inStep = withValues(portfolio, { lastSyncedSignature: cloudSignature })
  if (localSignature === cloudSignature) {
    // This also repairs the case in which the answer to a push was lost.
    const settled = withValues(inStep, { dirtySince: undefined })
    return { portfolio: settled, push: 'never' }
  }

  // A damaged copy can't show what was removed or changed.
  const agreed = isDamaged ? undefined : lastSyncedSignature
  if (localSignature === agreed) {
    const asInCloud = {
      ...inStep,
      name: cloudName,
      holdings: withFreshestQuotes(cloudHoldings, holdings),
    }
    return { portfolio: asInCloud, push: 'never' }
  }
  if (cloudSignature === agreed) return { portfolio, push: 'unless blocked' }

  // Without an agreed state, this device's content wins. It is then sent even if sending is blocked.
  const prefersLocal = agreed === undefined || dirtySince !== undefined
  const merged = mergeHoldings(holdings, cloudHoldings, parseSignatureBaseline(agreed), prefersLocal)
  const { contestedTickers, contestedIds, hasContestedRemoval } = merged
  const kept = hasContestedRemoval ? null : prefersLocal ? 'ours' : 'latest'
  // As with the holdings, a name that only one side changed wins.
  const agreedName = nameInSignature(agreed)
  const keepsName = name !== agreedName && (cloudName === agreedName || prefersLocal)
  return {
    portfolio: {
      // The result contains everything that the account has now, so the next merge starts from there. Even if the push
      // fails, what another device changes meanwhile isn't undone.
      ...(isDamaged ? portfolio : inStep),
      name: keepsName ? name : cloudName,
      holdings: merged.holdings,
      dirtySince: dirtySince ?? nowMs,
    },
    push: agreed === undefined ? 'always' : 'unless blocked',
    ...(contestedTickers.length > 0 && { contest: { contestedTickers, contestedIds, kept } }),
  }
}
