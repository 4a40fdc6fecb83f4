import { formatCurrency } from '../../lib/format'
import type { Language } from '../../lib/language'

/** Only what is less than a dollar needs its cents. */
export const formatPayment = (amount: number, language: Language) =>
  formatCurrency(amount, language, { decimals: amount > 0 && amount < 1 ? 2 : 0 })
