import { type Bilingual, bilingual } from '../../../lib/bilingual'
import type { QuizField } from '../quiz/answers'

export const SLIDER_LABELS: Record<QuizField, Bilingual> = {
  income: { en: 'Annual income', fr: 'Revenu annuel' },
  expenses: { en: 'Monthly expenses', fr: 'Dépenses mensuelles' },
  cash: { en: 'Emergency cash', fr: 'Fonds d’urgence' },
  debt: { en: 'Non-mortgage debt', fr: 'Dette hors hypothèque' },
  retirement: { en: 'Retirement savings', fr: 'Épargne-retraite' },
}

export const WHATIF_TEXT = bilingual({
  heading: { en: 'Try different numbers', fr: 'Essayez d’autres chiffres' },
  lead: {
    en: 'Move any number below and the score follows. Nothing here is saved, and the guides further down stay on the numbers you actually submitted.',
    fr: 'Déplacez n’importe quel chiffre\u00a0: le score suit. Rien ne s’enregistre ici. Les lectures suggérées plus bas, elles, restent sur les chiffres que vous avez soumis.',
  },
  simulated: {
    en: (real: number | null) => `Simulated.${real === null ? '' : ` Your real score: ${real}`}`,
    fr: (real: number | null) => `Simulation.${real === null ? '' : ` Votre vrai score\u00a0: ${real}`}`,
  },
  reset: { en: 'Back to my numbers', fr: 'Revenir à mes chiffres' },
  exactValue: {
    en: (label: string) => `Exact value: ${label}`,
    fr: (label: string) => `Valeur exacte\u00a0: ${label}`,
  },
})
