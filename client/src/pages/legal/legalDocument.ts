import type { ComponentType } from 'react'
import { CONTACT, PUBLIC_SITE_ORIGIN } from '../../data/buildSettings'
import type { Bilingual } from '../../lib/bilingual'

/** `**bold**`, `*italic*`, `` `a key` `` and `[words](address)` count in all texts of a document. */
type Paragraph = Bilingual | { en: null; fr: string }
type List = readonly Bilingual[]

/** One part of a document, under its heading. */
export interface LegalSection {
  /** "3", "3a"; with a dot it is a part of the section before it: "2.1". */
  number: string
  title: Bilingual
  /** Names the heading for what belongs to it. */
  id?: string
  blocks: readonly (Paragraph | List | ComponentType)[]
}

const mailLink = (address: string) => `[${address}](mailto:${address})`

export const PRIVACY_MAIL = mailLink(CONTACT.privacy)
export const LEGAL_MAIL = mailLink(CONTACT.legal)
export const SUPPORT_MAIL = mailLink(CONTACT.support)

/** The public site as people name it. */
export const SITE_NAME = PUBLIC_SITE_ORIGIN.replace(/^https?:\/\//, '')
