import { formatCurrency } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'

/** Small amounts of long ago need their cents. */
export function useInflationMoney() {
  const { language } = useLanguage()
  return (amount: number) => formatCurrency(amount, language, { decimals: Math.abs(amount) >= 1000 ? 0 : 2 })
}
