import type { GuideChart } from './guide'

/** The same chart stands in every guide that speaks of the minimums. */
export const RRIF_MINIMUMS: GuideChart = {
  kind: 'rrifChart',
  caption: {
    en: 'RRIF minimum withdrawal, ages 55 to 95+',
    fr: 'Retrait minimum du FERR, de 55 à 95\u00a0ans et plus',
  },
  subtitle: {
    en: 'Every age visible at once. Hover or tap a bar for the exact rate.',
    fr: 'Tous les âges d’un coup d’œil. Touchez ou survolez une barre pour le taux exact.',
  },
}
