import type { TEXTS as ENGLISH } from '../en/mortgage'

export const TEXTS: Record<keyof typeof ENGLISH, string> = {
  'mortgage.freq.monthly': 'Mensuelle',
  'mortgage.freq.biweekly': 'Aux 2 semaines',
  'mortgage.freq.weekly': 'Hebdomadaire',
  'mortgage.extraFreq.monthly': 'Mensuelle',
  'mortgage.extraFreq.biweekly': 'Aux 2 semaines',
  'mortgage.extraFreq.weekly': 'Hebdomadaire',
  'mortgage.extraFreq.annual': 'Annuelle',
}
