import { formatCurrency } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { FieldCell } from '../../ui/fields/FieldCell'
import '../../ui/fields/fields.css'
import './mortgage.css'
import { TEXTS } from './texts'

interface PlannedDownPaymentProps {
  amount: number
  onPress: () => void
}

/** In the place of the field, while its sources are planned: it shows their total, and where they are. */
export function PlannedDownPayment({ amount, onPress }: PlannedDownPaymentProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const shown = formatCurrency(amount, language)
  return (
    <FieldCell label={text.downPayment} tip={text.downPaymentTip}>
      <button
        type="button"
        className="tool-input planned-down-payment"
        aria-label={text.planned(shown)}
        title={text.plannedTitle}
        data-ph-mask=""
        onClick={onPress}
      >
        {/* Another element for another amount: its animation starts again. */}
        <span key={shown}>{shown}</span>
      </button>
    </FieldCell>
  )
}
