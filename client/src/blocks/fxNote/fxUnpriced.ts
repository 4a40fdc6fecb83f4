import type { Language } from '../../lib/language'
import { UNKNOWN_CURRENCY } from '../../state/exchangeRates/rates'

const UNKNOWN_NAMES = { en: 'unrecognised currency', fr: 'devise inconnue' }

const namesOf = (codes: readonly string[], language: Language) =>
  codes.map((code) => (code === UNKNOWN_CURRENCY ? UNKNOWN_NAMES[language] : code)).join(', ')

/** A short note beside a total. */
export function fxUnpricedNote(codes: readonly string[], language: Language): string {
  const names = namesOf(codes, language)
  return language === 'fr'
    ? `${names} exclu${codes.length > 1 ? 's' : ''} du total (aucun taux)`
    : `${names} left out of the total (no rate)`
}

/** The full explanation; empty when every currency has an exchange rate. */
export function fxUnpricedExplanation(codes: readonly string[], language: Language): string {
  if (codes.length === 0) return ''
  const names = namesOf(codes, language)
  return language === 'fr'
    ? `Aucun taux pour ${names}\u00a0: ces positions sont exclues du total plutôt que comptées comme des dollars canadiens.`
    : `No rate for ${names}. Those positions are left out of the total instead of being counted as Canadian dollars.`
}
