import type { Bilingual } from '../../lib/bilingual'
import type { FieldType } from './fieldRules'

type Bound = number | string

const MESSAGES: Record<string, (bound: Bound) => Bilingual> = {
  'currency.format': () => ({ en: 'Amount must be a number', fr: 'Le montant doit être un nombre' }),
  'currency.negative': () => ({ en: 'Amount cannot be negative', fr: 'Le montant ne peut pas être négatif' }),
  'currency.tooLow': (bound) => ({
    en: `Amount must be at least ${bound}`,
    fr: `Le montant doit être d’au moins ${bound}`,
  }),
  'currency.tooHigh': (bound) => ({
    en: `Amount cannot exceed ${bound}`,
    fr: `Le montant ne peut pas dépasser ${bound}`,
  }),
  'percent-rate.negative': () => ({
    en: 'Percentage cannot be negative',
    fr: 'Le pourcentage ne peut pas être négatif',
  }),
  'percent-rate.tooHigh': (bound) => ({
    en: `Percentage cannot exceed ${bound}%`,
    fr: `Le pourcentage ne peut pas dépasser ${bound}\u00a0%`,
  }),
  'percent-extended.softHigh': () => ({
    en: 'Unusually high. Check for a typo.',
    fr: 'Valeur très élevée. Vérifiez la saisie.',
  }),
  'year.format': () => ({ en: 'Year must be a whole number', fr: 'L’année doit être un nombre entier' }),
  'year.tooLow': (bound) => ({ en: `Year must be ≥ ${bound}`, fr: `L’année doit être ≥ ${bound}` }),
  'year.tooHigh': (bound) => ({ en: `Year must be ≤ ${bound}`, fr: `L’année doit être ≤ ${bound}` }),
  'age.format': () => ({ en: 'Age must be a whole number', fr: 'L’âge doit être un nombre entier' }),
  'email.format': () => ({ en: 'Invalid email format', fr: 'Format d’adresse courriel invalide' }),
  'email.tooLong': () => ({ en: 'Email is too long', fr: 'Adresse courriel trop longue' }),
  'password.tooShort': (bound) => ({
    en: `Password must be at least ${bound} characters`,
    fr: `Le mot de passe doit avoir au moins ${bound} caractères`,
  }),
  'ticker.format': () => ({
    en: 'Ticker: uppercase letters, digits, dots or hyphens only',
    fr: 'Symbole boursier\u00a0: lettres majuscules, chiffres, points ou tirets seulement',
  }),
  'display-name.tooShort': () => ({
    en: 'Display name cannot be empty',
    fr: 'Le nom affiché ne peut pas être vide',
  }),
  'display-name.tooLong': (bound) => ({
    en: `Display name max ${bound} characters`,
    fr: `Le nom affiché ne peut pas dépasser ${bound} caractères`,
  }),
}

export const validationMessage = (code: string, bound: Bound): Bilingual =>
  (Object.hasOwn(MESSAGES, code) ? MESSAGES[code]?.(bound) : undefined) ?? {
    en: 'Invalid value',
    fr: 'Valeur invalide',
  }

export function adjustedValueAnnouncement(value: Bound, type: FieldType): Bilingual {
  const isPercent = type.startsWith('percent')
  return {
    en: `Value adjusted to ${value}${isPercent ? '%' : ''}`,
    fr: `Valeur ajustée à ${value}${isPercent ? '\u00a0%' : ''}`,
  }
}
