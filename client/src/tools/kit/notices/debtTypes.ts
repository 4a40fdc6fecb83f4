import { CarFront, CreditCard, Landmark, type LucideIcon } from 'lucide-react'
import type { DebtType } from '../../../engines/debts/minimumPayments'
import { bilingual } from '../../../lib/bilingual'

export const DEBT_TYPES = [
  { value: 'loan', Icon: CarFront, color: 'var(--text-secondary)' },
  { value: 'credit_card', Icon: CreditCard, color: 'var(--accent-pink)' },
  { value: 'line_of_credit', Icon: Landmark, color: 'var(--accent-purple)' },
] as const satisfies readonly { value: DebtType; Icon: LucideIcon; color: string }[]

export const DEBT_TYPE_TEXTS = bilingual({
  loan: { en: 'Loan', fr: 'Prêt' },
  loanShort: { en: 'Loan', fr: 'Prêt' },
  loanHint: {
    en: 'Car / personal / mortgage / student loan — fixed monthly payment you set.',
    fr: 'Prêt auto, personnel, hypothécaire — paiement fixe mensuel que vous définissez.',
  },
  credit_card: { en: 'Credit card', fr: 'Carte de crédit' },
  credit_cardShort: { en: 'Credit', fr: 'Carte' },
  credit_cardHint: {
    en: 'In Québec, the minimum payment is at least 5% of the balance. Elsewhere, banks often ask for the month’s interest plus $10.',
    fr: 'Au Québec, le paiement minimum est d’au moins 5\u00a0% du solde. Ailleurs, les banques demandent souvent l’intérêt du mois plus 10\u00a0$.',
  },
  line_of_credit: { en: 'Line of credit', fr: 'Marge de crédit' },
  line_of_creditShort: { en: 'Line', fr: 'Marge' },
  line_of_creditHint: {
    en: "Minimum payment = just the month's interest. Principal never drops at the minimum.",
    fr: 'Paiement minimum = intérêt du mois seulement. Le capital ne baisse pas si vous ne payez que le minimum.',
  },
})
