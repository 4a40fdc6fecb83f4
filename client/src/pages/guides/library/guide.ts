import type { GuideSlug } from '../../../data/guides'
import type { AccountAlias, ToolKey } from '../../../data/toolKeys'
import type { VerifiedGroupId } from '../../../data/verifiedGroups'
import type { Bilingual } from '../../../lib/bilingual'

/** What a table's cell says; a plain text where both languages agree. */
export type Cell = Bilingual | string

export interface GuideTable {
  kind: 'table'
  caption: Bilingual
  headers: readonly Cell[]
  /** The first cell names its row. */
  rows: readonly (readonly Cell[])[]
  footnote: Bilingual
}

/** Draws the minimum withdrawals by itself. */
export interface GuideChart {
  kind: 'rrifChart'
  caption: Bilingual
  subtitle?: Bilingual
}

/** A text is a paragraph. */
export type GuideBlock = Bilingual | GuideTable | GuideChart

interface GuideSection {
  heading: Bilingual
  body: readonly GuideBlock[]
}

/** A page of a public body. */
export interface GuideSource {
  url: Bilingual
  label: Bilingual
}

/**
 * One guide. Each text stands in both languages side by side, without markup and with its figures written in, so both
 * have the same sections, tables and questions.
 */
export interface Guide {
  /** Calendar days. */
  updated: string
  /** Where it differs from the day above. */
  published?: string
  /** After so many months `npm run release-check` asks for another look at the text. */
  reviewCadenceMonths?: number
  /** Groups of figures that the guide rests on: it says when they were last held against their source. */
  verifiedGroups?: readonly VerifiedGroupId[]
  sources?: readonly GuideSource[]
  relatedGuides: readonly GuideSlug[]
  /** The calculator that does the sum for the reader. */
  relatedTool: ToolKey | AccountAlias
  intro: Bilingual
  /** The short version, in three points. */
  tldr: readonly Bilingual[]
  sections: readonly GuideSection[]
  faq: readonly { question: Bilingual; answer: Bilingual }[]
  /** The way to the calculator. The button gets its arrow from the page. */
  callToAction: { title: Bilingual; body: Bilingual; button: Bilingual }
}
