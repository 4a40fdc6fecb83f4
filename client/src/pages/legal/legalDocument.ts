import type { ComponentType } from 'react'
import { CONTACT } from '../../data/buildSettings'
import type { Bilingual } from '../../lib/bilingual'

/** `**bold**`, `*italic*`, `` `a key` `` and `[words](address)` are formatted in all texts of a document. */
type Paragraph = Bilingual | { en: null; fr: string }
type List = readonly Bilingual[]

/** One part of a document, under its heading. */
export interface LegalSection {
  /** "3", "3a"; a number with a dot is a part of the section before: "2.1". */
  number: string
  title: Bilingual
  /** The id of the heading, for elements that refer to it, such as a table. */
  id?: string
  blocks: readonly (Paragraph | List | ComponentType)[]
}

const mailLink = (address: string) => `[${address}](mailto:${address})`

export const PRIVACY_MAIL = mailLink(CONTACT.privacy)
export const LEGAL_MAIL = mailLink(CONTACT.legal)
export const SUPPORT_MAIL = mailLink(CONTACT.support)
