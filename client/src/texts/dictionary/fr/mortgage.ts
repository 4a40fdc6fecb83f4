import type { TEXTS as ENGLISH } from '../en/mortgage'

export const TEXTS: Record<keyof typeof ENGLISH, string> = {
  'mortgage.freq.monthly': 'Mensuel',
  'mortgage.freq.biweekly': 'Aux 2 semaines',
  'mortgage.freq.weekly': 'Hebdomadaire',
  'mortgage.extraFreq.monthly': 'Mensuel',
  'mortgage.extraFreq.biweekly': 'Aux 2 semaines',
  'mortgage.extraFreq.weekly': 'Hebdomadaire',
  'mortgage.extraFreq.annual': 'Annuel',
}
