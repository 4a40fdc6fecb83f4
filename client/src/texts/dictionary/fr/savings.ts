import type { TEXTS as ENGLISH } from '../en/savings'

export const TEXTS: Record<keyof typeof ENGLISH, string> = {
  'savings.tfsaRoom': 'Droits CELI estimés (2026)',
  'savings.rrspNote': "= 18% du revenu de l'année précédente",
  'savings.tfsaNotes': 'Cumulatif depuis vos 18 ans (à partir de 2009)',
  'savings.inflationAdjusted': "Valeur d'aujourd'hui",
}
