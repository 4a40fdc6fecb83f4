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
  /** The first cell of each row names it. */
  rows: readonly (readonly Cell[])[]
  footnote: Bilingual
}

/** A chart of the minimum withdrawals, which needs no data from the guide. */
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

/** An official page. */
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
  /** Only if it isn't the same day as `updated`. */
  published?: string
  /** After so many months `npm run release-check` asks somebody to check the text again. */
  reviewCadenceMonths?: number
  /** Groups of figures that the guide depends on. It shows when they were last compared with their source. */
  verifiedGroups?: readonly VerifiedGroupId[]
  sources?: readonly GuideSource[]
  relatedGuides: readonly GuideSlug[]
  /** The calculator that works this out for the reader's own figures. */
  relatedTool: ToolKey | AccountAlias
  intro: Bilingual
  /** The short version, in three points. */
  tldr: readonly Bilingual[]
  sections: readonly GuideSection[]
  faq: readonly { question: Bilingual; answer: Bilingual }[]
  /** The link to the calculator. The page adds an arrow to its button. */
  callToAction: { title: Bilingual; body: Bilingual; button: Bilingual }
}
