import type { Language } from './language'

/** A text, or a function that writes one, in both languages. */
export type Bilingual<T = string> = Readonly<Record<Language, T>>

/**
 * The texts of one screen, side by side: `{ title: { en: 'Savings', fr: 'Épargne' } }`.
 * A text with a figure in it is a function: `{ en: (n: number) => …, fr: (n: number) => … }`.
 */
export type BilingualTexts = Readonly<Record<string, Bilingual<unknown>>>

type InOneLanguage<T extends BilingualTexts> = { readonly [K in keyof T]: T[K]['en'] }

interface BothLanguages<T extends BilingualTexts> {
  en: InOneLanguage<T>
  fr: InOneLanguage<T>
}

const pick = <T extends BilingualTexts>(texts: T, language: Language) =>
  Object.fromEntries(Object.entries(texts).map(([name, pair]) => [name, pair[language]])) as InOneLanguage<T>

export function bilingual<const T extends BilingualTexts>(texts: T): BothLanguages<T> {
  return { en: pick(texts, 'en'), fr: pick(texts, 'fr') }
}
