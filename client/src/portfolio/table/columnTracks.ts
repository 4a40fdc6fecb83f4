import type { Language } from '../../lib/language'
import type { Holding } from '../../state/portfolio/types'
import { CELL_SECTIONS, type SectionId } from '../columns/columnSettings'
import { formatHoldingMoney, formatShareCount } from '../figures/formats'
import { TEXTS } from './texts'

/** How far a column may grow beyond its least width: the longest usual amounts then fit. */
const ROOMY = 1.2
/** The padding of a cell, both sides together. */
const PADDING_PX = 24
/** The size of letters in a cell's second line, compared to the first. */
const SMALL = 0.86

type Longest = (holdings: readonly Holding[], language: Language) => number

/** As wide as the largest amount, with its currency in front. */
const ofMoney =
  (amountOf: (holding: Holding) => number | undefined): Longest =>
  (holdings, language) =>
    formatHoldingMoney(Math.max(0, ...holdings.map((holding) => amountOf(holding) ?? 0)), 'USD', language)
      .length

const longestCost = ofMoney(({ bookValue }) => bookValue)
const longestCostOfShare = ofMoney(({ bookValue = 0, shares }) => (shares > 0 ? bookValue / shares : 0))

const LONGEST: Partial<Record<SectionId, Longest>> = {
  price: ofMoney(({ tickerData }) => tickerData.price),
  shares: (holdings, language) =>
    Math.max(0, ...holdings.map(({ shares }) => formatShareCount(shares, language).length)),
  value: ofMoney(({ totalValue }) => totalValue),
  cost: (holdings, language) =>
    Math.max(
      longestCost(holdings, language),
      (longestCostOfShare(holdings, language) + TEXTS[language].perShare.length) * SMALL,
    ),
}

/**
 * The widths of a table's columns. Each row is laid out by itself, and only while it is in sight, so a cell can't widen
 * a column for the other rows. The widths are therefore worked out beforehand, and editing a row moves nothing.
 */
export function columnTracks(
  sections: readonly SectionId[],
  holdings: readonly Holding[],
  language: Language,
): string {
  const tracks = sections.map((section) => {
    const minWidth = CELL_SECTIONS.find(({ id }) => id === section)?.minWidth ?? 0
    const characters = LONGEST[section]?.(holdings, language) ?? 0
    return `minmax(max(${minWidth}px, ${characters}ch + ${PADDING_PX}px), ${minWidth * ROOMY}px)`
  })
  return ['minmax(190px, 1fr)', ...tracks, 'var(--row-actions)'].join(' ')
}
