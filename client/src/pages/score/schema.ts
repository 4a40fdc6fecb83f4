import { jsonLd, SCHEMA_LANGUAGES } from '../../blocks/headTags/structuredData'
import { PUBLIC_SITE_ORIGIN } from '../../data/buildSettings'
import type { Language } from '../../lib/language'
import { SCHEMA_TEXTS } from './texts'

export const SCORE_PATH = '/score'

const schemaIn = (language: Language) => [
  jsonLd('WebApplication', {
    ...SCHEMA_TEXTS[language],
    applicationCategory: 'FinanceApplication',
    operatingSystem: 'Web',
    url: PUBLIC_SITE_ORIGIN + SCORE_PATH,
    inLanguage: Object.values(SCHEMA_LANGUAGES),
  }),
]

/** The page's structured data for search engines. */
export const SCHEMAS = { en: schemaIn('en'), fr: schemaIn('fr') }
