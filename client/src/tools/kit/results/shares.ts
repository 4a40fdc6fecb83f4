import { formatPercent } from '../../../lib/format'
import type { Language } from '../../../lib/language'

interface Amount {
  key: string
  value: number
}

export interface PercentShare extends Amount {
  /** Whole; all of them add up to 100. */
  pct: number
  /** The exact share is below 1 %. */
  underOne: boolean
}

/** Whole percents that add up to 100: the points that rounding down leaves go to the largest remainders. */
export function largestRemainderPercents(amounts: readonly Amount[]): PercentShare[] {
  const kept = amounts.filter(({ value }) => Number.isFinite(value) && value > 0)
  const total = kept.reduce((sum, { value }) => sum + value, 0)
  const exact = kept.map(({ value }) => (value / total) * 100)
  const left = 100 - exact.reduce((sum, share) => sum + Math.floor(share), 0)
  const lucky = new Set(
    exact
      .map((share, index) => ({ index, rest: share - Math.floor(share) }))
      .sort((a, b) => b.rest - a.rest || a.index - b.index)
      .slice(0, left)
      .map(({ index }) => index),
  )
  return kept.map(({ key, value }, index) => {
    const share = exact[index] ?? 0
    return { key, value, pct: Math.floor(share) + (lucky.has(index) ? 1 : 0), underOne: share < 1 }
  })
}

export function segmentShareText({ pct, underOne }: PercentShare, language: Language): string {
  if (underOne) return language === 'fr' ? '<\u00a01\u00a0%' : '<1%'
  return formatPercent(pct, language, 0)
}

export interface BreakdownSegment extends Amount {
  label: string
  color: string
  valueText: string
  shareText: string
}

/** The parts of a total, ready to be drawn; what isn't there has no part. */
export function toBreakdownSegments(
  items: readonly { label: string; value: number; color: string }[],
  formatAmount: (value: number) => string,
  language: Language,
): BreakdownSegment[] {
  const shares = largestRemainderPercents(items.map(({ value }, index) => ({ key: String(index), value })))
  return shares.map((share) => {
    const { label = '', color = '' } = items[Number(share.key)] ?? {}
    const { key, value } = share
    return {
      key,
      label,
      value,
      color,
      valueText: formatAmount(value),
      shareText: segmentShareText(share, language),
    }
  })
}
