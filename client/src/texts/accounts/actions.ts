import type { Language } from '../../lib/language'
import { AUTH_ERROR_TEXTS } from './authErrors'

/** The same text whether the address is free or belongs to an account, so that nobody learns who has one. */
export const emailChangeSentText = (address: string, language: Language) =>
  language === 'fr'
    ? `Si l’adresse ${address} peut servir, nous y avons envoyé un lien de confirmation. Votre adresse change seulement quand vous cliquez dessus.`
    : `If ${address} can be used, we sent it a confirmation link. Your address changes only when you click it.`

export function exportErrorText(status: number, language: Language): string {
  const isFrench = language === 'fr'
  if (status === 401) return AUTH_ERROR_TEXTS[language].sessionEnded
  if (status === 429) {
    return isFrench
      ? 'Une exportation par heure au maximum. Réessayez plus tard.'
      : 'You can export once an hour. Try again later.'
  }
  return isFrench
    ? 'L’exportation n’a pas fonctionné. Réessayez dans un moment.'
    : 'The export didn’t work. Try again in a moment.'
}
