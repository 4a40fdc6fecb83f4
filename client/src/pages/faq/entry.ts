import type { Bilingual } from '../../lib/bilingual'

interface Answered {
  question: string
  answer: string
}

export interface FaqEntry {
  /** Its anchor on the page too: links from elsewhere lead to it. */
  id: string
  en: Answered
  fr: Answered
  /** Where an answer leads on to a calculator: what its button says. */
  toolName?: Bilingual
}
