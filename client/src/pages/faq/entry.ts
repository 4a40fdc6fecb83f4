import type { Bilingual } from '../../lib/bilingual'

interface Answered {
  question: string
  answer: string
}

export interface FaqEntry {
  /** Also the answer's anchor on the page, which links from elsewhere lead to. */
  id: string
  en: Answered
  fr: Answered
  /** The label of a button that leads from the answer to a calculator. */
  toolName?: Bilingual
}
