import { bilingual } from '../../lib/bilingual'

/** The rules of a password, and the levels of its meter. */
export const PASSWORD_RULE_TEXTS = bilingual({
  length: {
    en: (count: number) => `At least ${count} characters`,
    fr: (count: number) => `Au moins ${count} caractères`,
  },
  lower: { en: 'A lowercase letter', fr: 'Une lettre minuscule' },
  upper: { en: 'An uppercase letter', fr: 'Une lettre majuscule' },
  digit: { en: 'A number', fr: 'Un chiffre' },
  requirements: { en: 'Password requirements', fr: 'Exigences du mot de passe' },
  strength: { en: 'Strength: ', fr: 'Force\u00a0: ' },
  /** After each rule, for screen readers. */
  isMet: { en: 'met', fr: 'remplie' },
  isMissing: { en: 'missing', fr: 'à remplir' },
  /** Said to screen readers while typing. */
  met: {
    en: (met: number, rules: number) => `${met} of ${rules} requirements met`,
    fr: (met: number, rules: number) =>
      met > 1 ? `${met} exigences sur ${rules} remplies` : `${met} exigence sur ${rules} remplie`,
  },
})

export const PASSWORD_STRENGTH_LABELS = {
  en: { 1: 'Too short', 2: 'Weak', 3: 'Fair', 4: 'Strong' },
  fr: { 1: 'Trop court', 2: 'Faible', 3: 'Moyen', 4: 'Fort' },
} as const
