export type Language = 'en' | 'fr'

export const isLanguage = (value: unknown): value is Language => value === 'en' || value === 'fr'

export const localeOf = (language: Language) => (language === 'fr' ? 'fr-CA' : 'en-CA')
