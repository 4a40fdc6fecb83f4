import { formatCurrency } from '../../lib/format'
import type { Language } from '../../lib/language'

/** Cents are shown only for amounts under a dollar. */
export const formatPayment = (amount: number, language: Language) =>
  formatCurrency(amount, language, { decimals: amount > 0 && amount < 1 ? 2 : 0 })
