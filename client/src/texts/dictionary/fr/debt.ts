import type { TEXTS as ENGLISH } from '../en/debt'

export const TEXTS: Record<keyof typeof ENGLISH, string> = {
  'debt.weekly': 'Hebdomadaire',
  'debt.biweekly': 'Aux deux semaines',
  'debt.monthly': 'Mensuelle',
  'debt.yearly': 'Annuelle',
  'debt.updateDebt': 'Mettre à jour',
  'debt.updateExisting': 'mettra à jour',
  'debt.balanceUnknown': 'Le calculateur automobile ne le donne pas — ajoutez-le',
  'debt.rateUnknown': 'Le calculateur automobile ne le donne pas — ajoutez-le',
  'debt.avalanche': 'Avalanche (taux le plus élevé en premier)',
  'debt.snowball': 'Boule de neige (solde le plus bas en premier)',
  'debt.debtFreeIn': 'Sans dettes dans',
  'debt.month1': 'mois',
  'debt.months': 'mois',
}
