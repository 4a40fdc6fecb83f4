import type { TEXTS as ENGLISH } from '../en/debt'

export const TEXTS: Record<keyof typeof ENGLISH, string> = {
  'debt.weekly': 'Hebdomadaire',
  'debt.biweekly': 'Aux deux semaines',
  'debt.monthly': 'Mensuel',
  'debt.yearly': 'Annuel',
  'debt.updateDebt': 'Mettre à jour',
  'debt.updateExisting': 'mettra à jour',
  'debt.balanceUnknown': 'Inconnu de votre import auto — ajoutez-le',
  'debt.rateUnknown': 'Inconnu de votre import auto — ajoutez-le',
  'debt.avalanche': 'Avalanche (taux le plus élevé en premier)',
  'debt.snowball': 'Boule de neige (solde le plus bas en premier)',
  'debt.debtFreeIn': 'Sans dettes dans',
  'debt.month1': 'mois',
  'debt.months': 'mois',
}
