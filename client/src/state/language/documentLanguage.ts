import { type Language, localeOf } from '../../lib/language'

/** Sets the page's language. Only the language provider may call this. */
export function setDocumentLanguage(language: Language) {
  document.documentElement.lang = localeOf(language)
}

/** The language of the page right now, for code outside the component tree that shows messages. */
export const documentLanguage = (): Language => (document.documentElement.lang.startsWith('fr') ? 'fr' : 'en')
