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

/**
 * Replaces the field for the down payment while the planner is used: it shows the sources' total, and leads to them.
 */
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
        {/* A new key for a new amount makes the animation start again. */}
        <span key={shown}>{shown}</span>
      </button>
    </FieldCell>
  )
}
