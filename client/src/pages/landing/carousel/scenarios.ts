import type { ToolKey } from '../../../data/toolKeys'
import { bilingual } from '../../../lib/bilingual'
import { formatPercent } from '../../../lib/format'
import type { Language } from '../../../lib/language'
import type { ExampleFigures } from '../examples/figures'
import { LANDING_MORTGAGE_EXAMPLE } from '../examples/mortgage'

const { ratePercent, years } = LANDING_MORTGAGE_EXAMPLE
const rate = (language: Language) => formatPercent(ratePercent, language)

interface Scenario {
  tool: ToolKey
  /** Stands between the two halves of the sentence, with its unit. */
  figure?: { of: keyof ExampleFigures; isAmount: boolean }
  texts: Record<
    Language,
    { topic: string; question: string; toolLabel: string; unit?: string; before: string; after?: string }
  >
}

/** Each is an everyday question, with a calculator's answer for an example. */
export const LANDING_SCENARIOS: readonly Scenario[] = [
  {
    tool: 'mortgage',
    figure: { of: 'mortgage', isAmount: true },
    texts: bilingual({
      topic: { en: 'Mortgage', fr: 'Hypothèque' },
      question: {
        en: 'What would this place cost you?',
        fr: 'Cette maison, elle coûte combien par mois?',
      },
      toolLabel: { en: 'Run the mortgage', fr: 'Ouvrir l’hypothèque' },
      unit: { en: '/mo', fr: '/mois' },
      before: { en: '$500K, 20% down → ', fr: '500\u00a0000\u00a0$, 20\u00a0% de mise de fonds → ' },
      after: { en: `, at ${rate('en')} over ${years} years.`, fr: `, à ${rate('fr')} sur ${years} ans.` },
    }),
  },
  {
    tool: 'rentbuy',
    texts: bilingual({
      topic: { en: 'Rent vs buy', fr: 'Louer ou acheter' },
      question: { en: 'Rent, or buy?', fr: 'Louer, ou acheter?' },
      toolLabel: { en: 'Run rent vs buy', fr: 'Comparer les deux' },
      before: {
        en: 'Depends on your rent and your rate. Find the year buying pulls ahead.',
        fr: 'Ça dépend de ton loyer et de ton taux. Trouve l’année où acheter prend l’avance.',
      },
    }),
  },
  {
    tool: 'fire',
    figure: { of: 'fire', isAmount: false },
    texts: bilingual({
      topic: { en: 'Retirement', fr: 'Retraite' },
      question: { en: 'When could you retire?', fr: 'La retraite, à quel âge?' },
      toolLabel: { en: 'Find my number', fr: 'Trouver mon chiffre' },
      unit: { en: '', fr: '\u00a0ans' },
      before: {
        en: 'Saving $1,500/mo, this example lands near age ',
        fr: 'À 1\u00a0500\u00a0$/mois investis, cet exemple arrive vers ',
      },
      after: { en: '.', fr: '.' },
    }),
  },
  {
    tool: 'debt',
    figure: { of: 'debt', isAmount: false },
    texts: bilingual({
      topic: { en: 'Debt', fr: 'Dettes' },
      question: { en: 'Debt-free. By when?', fr: 'Sans dettes. Quand?' },
      toolLabel: { en: 'Plan my payoff', fr: 'Planifier le remboursement' },
      unit: { en: ' months', fr: ' mois' },
      before: {
        en: 'An $8,000 card at $500/mo clears in ',
        fr: 'Une carte de 8\u00a0000\u00a0$ à 500\u00a0$/mois se règle en ',
      },
      after: { en: '.', fr: '.' },
    }),
  },
  {
    tool: 'payroll',
    figure: { of: 'payroll', isAmount: true },
    texts: bilingual({
      topic: { en: 'Paycheque', fr: 'Paie' },
      question: { en: 'Where does your paycheque go?', fr: 'Ta paie, elle va où?' },
      toolLabel: { en: 'Break down my pay', fr: 'Décortiquer ma paie' },
      unit: { en: '/mo', fr: '/mois' },
      before: { en: '$65K in QC → ', fr: '65\u00a0000\u00a0$ au QC → ' },
      after: { en: ' net, line by line.', fr: ' net, ligne par ligne.' },
    }),
  },
]
