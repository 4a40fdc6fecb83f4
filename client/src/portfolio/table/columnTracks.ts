import type { Language } from '../../lib/language'
import type { Holding } from '../../state/portfolio/types'
import { CELL_SECTIONS, type SectionId } from '../columns/columnSettings'
import { formatHoldingMoney, formatShareCount } from '../figures/formats'
import { TEXTS } from './texts'

/** Against the least width: the longest amounts that are usual then fit. */
const ROOMY = 1.2
/** Of a cell, on both sides. */
const PADDING_PX = 24
/** Letters of a second line, against those of the first. */
const SMALL = 0.86

type Longest = (holdings: readonly Holding[], language: Language) => number

/** As long as the largest amount, with a currency in front. */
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
 * The widths of a table's columns. Its rows are laid out each by itself, and only those in sight: no cell may widen
 * a column for the others. What a table needs is therefore known beforehand, and editing a row moves nothing.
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
  return ['minmax(190px, 1fr)', ...tracks, '104px'].join(' ')
}
