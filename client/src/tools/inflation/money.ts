import { formatCurrency } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'

/** Shows cents for small amounts: those of long ago need them. */
export function useInflationMoney() {
  const { language } = useLanguage()
  return (amount: number) => formatCurrency(amount, language, { decimals: Math.abs(amount) >= 1000 ? 0 : 2 })
}
