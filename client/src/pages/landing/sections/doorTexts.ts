import type { ToolKey } from '../../../data/toolKeys'
import { type Bilingual, bilingual } from '../../../lib/bilingual'
import { formatCurrency } from '../../../lib/format'
import { EXAMPLE_FIGURES } from '../examples/figures'

const { mortgage, fire, debt, payroll } = EXAMPLE_FIGURES
const amount = (dollars: number) => ({ en: formatCurrency(dollars, 'en'), fr: formatCurrency(dollars, 'fr') })
const [payment, netPay] = [amount(mortgage), amount(payroll)]

interface Door {
  tool: ToolKey
  texts: Bilingual<{ question: string; line: string; open: string; proof: string }>
}

export const LANDING_DOORS: readonly Door[] = [
  {
    tool: 'budget',
    texts: bilingual({
      question: {
        en: 'First real paycheque. Where does it all go?',
        fr: 'Première vraie paie. Où\u00a0est-ce qu’elle s’en va?',
      },
      line: {
        en: 'Rent, phone, groceries, a little fun: your whole month in one picture.',
        fr: 'Loyer, cell, épicerie, un peu de plaisir\u00a0: tout ton mois en une image.',
      },
      open: { en: 'Build my budget', fr: 'Faire mon budget' },
      proof: {
        en: `Sample month: 4 buckets on ${netPay.en} net`,
        fr: `Mois type\u00a0: 4 catégories sur ${netPay.fr} net`,
      },
    }),
  },
  {
    tool: 'rentbuy',
    texts: bilingual({
      question: {
        en: 'Renting: burning money, or quietly winning?',
        fr: 'Louer\u00a0: jeter ton argent par les fenêtres, ou gagner sans le savoir?',
      },
      line: {
        en: 'It depends on your rent, your city and your rate. Not on your uncle’s opinion.',
        fr: 'Ça dépend de ton loyer, de ta ville et de ton taux. Pas de l’avis de ton oncle.',
      },
      open: { en: 'Run rent vs buy', fr: 'Comparer les deux' },
      proof: { en: `Sample mortgage: ${payment.en}/mo`, fr: `Hypothèque type\u00a0: ${payment.fr}/mois` },
    }),
  },
  {
    tool: 'fire',
    texts: bilingual({
      question: {
        en: 'Retire before 65. Dream, or math?',
        fr: 'La retraite avant 65 ans. Un rêve, ou des maths?',
      },
      line: {
        en: 'Early retirement is a number. You’ll find yours in a couple of minutes.',
        fr: 'La retraite hâtive, c’est un chiffre. Tu trouves le tien en deux minutes.',
      },
      open: { en: 'Find my number', fr: 'Trouver mon chiffre' },
      proof: { en: `Sample plan: retired at ${fire}`, fr: `Scénario type\u00a0: retraite à ${fire} ans` },
    }),
  },
  {
    tool: 'payroll',
    texts: bilingual({
      question: {
        en: 'Got a raise? Why is the deposit barely bigger?',
        fr: 'Une augmentation? Pourquoi le dépôt a presque pas bougé?',
      },
      line: {
        en: 'CPP or QPP, EI, taxes: everything that comes off your pay, line by line.',
        fr: 'RPC ou RRQ, assurance-emploi, impôts\u00a0: tout ce qui sort de ta paie, ligne par ligne.',
      },
      open: { en: 'Break down my pay', fr: 'Décortiquer ma paie' },
      proof: {
        en: `$65K in QC ≈ ${netPay.en}/mo net`,
        fr: `65\u00a0000\u00a0$ au QC ≈ ${netPay.fr} net/mois`,
      },
    }),
  },
  {
    tool: 'debt',
    texts: bilingual({
      question: {
        en: 'Is the interest eating your payments?',
        fr: 'Les intérêts mangent tes paiements?',
      },
      line: {
        en: 'See the month you’d be debt-free, by avalanche or by snowball: your choice.',
        fr: 'Vois le mois où tu serais sans dettes, par avalanche ou par boule de neige, à ton choix.',
      },
      open: { en: 'Plan my payoff', fr: 'Planifier mon remboursement' },
      proof: {
        en: `$8K card → free in ${debt} months`,
        fr: `Carte de 8\u00a0000\u00a0$ → remboursée en ${debt} mois`,
      },
    }),
  },
]
