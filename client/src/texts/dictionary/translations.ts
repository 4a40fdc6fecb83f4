import type { Language } from '../../lib/language'

/**
 * The dictionary: the texts that several screens share, or that code looks up by key. Each family of texts is loaded
 * separately, in one language. `shell` is always loaded first.
 */
export const TRANSLATIONS = {
  en: {
    shell: () => import('./en/shell'),
    hub: () => import('./en/hub'),
    onboarding: () => import('./en/onboarding'),
    patchNotes: () => import('./en/patchNotes'),
    portfolio: () => import('./en/portfolio'),
    securities: () => import('./en/securities'),
    glossary: () => import('./en/glossary'),
    ai: () => import('./en/ai'),
    fire: () => import('./en/fire'),
    rentbuy: () => import('./en/rentbuy'),
    car: () => import('./en/car'),
    mortgage: () => import('./en/mortgage'),
    debt: () => import('./en/debt'),
    budget: () => import('./en/budget'),
    payroll: () => import('./en/payroll'),
  },
  fr: {
    shell: () => import('./fr/shell'),
    hub: () => import('./fr/hub'),
    onboarding: () => import('./fr/onboarding'),
    patchNotes: () => import('./fr/patchNotes'),
    portfolio: () => import('./fr/portfolio'),
    securities: () => import('./fr/securities'),
    glossary: () => import('./fr/glossary'),
    ai: () => import('./fr/ai'),
    fire: () => import('./fr/fire'),
    rentbuy: () => import('./fr/rentbuy'),
    car: () => import('./fr/car'),
    mortgage: () => import('./fr/mortgage'),
    debt: () => import('./fr/debt'),
    budget: () => import('./fr/budget'),
    payroll: () => import('./fr/payroll'),
  },
} satisfies Record<Language, Record<string, () => Promise<{ TEXTS: Readonly<Record<string, string>> }>>>

type English = typeof TRANSLATIONS.en

export type TextFamily = keyof English

type KeysOf = {
  [F in TextFamily]:
    | Extract<keyof Awaited<ReturnType<English[F]>>['TEXTS'], string>
    // Market data has categories that the dictionary doesn't know: for these, `t` returns the key.
    | (F extends 'securities' ? `${'sector' | 'country' | 'assetClass'}.${string}` : never)
}

/** The keys that `t` takes where the families F are named. */
export type TextKey<F extends TextFamily = never> = KeysOf['shell' | F]
