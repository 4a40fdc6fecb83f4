import { type Language, localeOf } from '../../lib/language'

/** The only writer of the page's language: the language provider calls it. */
export function setDocumentLanguage(language: Language) {
  document.documentElement.lang = localeOf(language)
}

/** The language that the page is in right now, for code outside the component tree that speaks or asks. */
export const documentLanguage = (): Language => (document.documentElement.lang.startsWith('fr') ? 'fr' : 'en')
