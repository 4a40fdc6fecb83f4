export const TEXTS = {
  'mortgage.freq.monthly': 'Monthly',
  'mortgage.freq.biweekly': 'Bi-Weekly',
  'mortgage.freq.weekly': 'Weekly',
  'mortgage.extraFreq.monthly': 'Monthly',
  'mortgage.extraFreq.biweekly': 'Bi-Weekly',
  'mortgage.extraFreq.weekly': 'Weekly',
  'mortgage.extraFreq.annual': 'Annual',
}
