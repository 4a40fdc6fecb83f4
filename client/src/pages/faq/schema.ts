import { buildBreadcrumbList, HOME_NAMES, jsonLd } from '../../blocks/headTags/structuredData'
import type { Language } from '../../lib/language'
import { FAQ_ENTRIES } from './categories'
import { TEXTS } from './texts'

export const FAQ_PATH = '/faq'

export const buildFaqPageSchema = (language: Language) =>
  jsonLd('FAQPage', {
    mainEntity: FAQ_ENTRIES.map((entry) => ({
      '@type': 'Question',
      name: entry[language].question,
      acceptedAnswer: { '@type': 'Answer', text: entry[language].answer },
    })),
  })

const schemaIn = (language: Language) => [
  buildFaqPageSchema(language),
  buildBreadcrumbList(HOME_NAMES[language], [{ name: TEXTS[language].crumb, path: FAQ_PATH }]),
]

/** The page's structured data for search engines. */
export const SCHEMAS = { en: schemaIn('en'), fr: schemaIn('fr') }
