import { ArrowRight } from 'lucide-react'
import { useState } from 'react'
import { formatCurrency } from '../../lib/format'
import { parseNumberOr } from '../../lib/parseNumberOr'
import { sendWindowEvent } from '../../services/windowEvents'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useSharedProfile } from '../../state/sharedProfile/sharedProfileContext'
import { VITAL_LABELS } from '../../texts/healthScore'
import { Button } from '../../ui/button/Button'
import '../../ui/fields/cells.css'
import { FieldCell, FieldLine } from '../../ui/fields/FieldCell'
import { NumberInput } from '../../ui/numberInput/NumberInput'
import { StepLabel } from '../../ui/panes/StepLabel'
import '../kit/layout/layout.css'
import './health.css'
import { TEXTS } from './texts'
import { HEALTH_FIELDS, HEALTH_INPUT_IDS, type HealthField } from './vitals'

interface HealthAmountFieldProps {
  name: HealthField
  label: string
  hint?: string
  onChange: (value: string) => void
}

function HealthAmountField({ name, label, hint, onChange }: HealthAmountFieldProps) {
  const profile = useSharedProfile()
  return (
    <FieldCell label={label} hint={hint && <FieldLine>{hint}</FieldLine>}>
      <NumberInput
        inputId={HEALTH_INPUT_IDS[name]}
        value={profile[name]}
        onChange={onChange}
        suffix="$"
        clearable
        defaultValue=""
        validationRule={{ type: 'currency', allowClamp: true }}
      />
    </FieldCell>
  )
}

/** The income. If the profile has one already, it is changed in the profile, which all calculators share. */
function Income() {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { annualIncome, setAnnualIncome } = useSharedProfile()
  // The field stays while somebody types in it, though the profile has an income from the first digit on.
  const [isTypedHere, setIsTypedHere] = useState(false)
  if (annualIncome === '' || isTypedHere) {
    return (
      <HealthAmountField
        name="annualIncome"
        label={text.annualIncome}
        hint={text.annualIncomeHint}
        onChange={(value) => {
          setIsTypedHere(true)
          setAnnualIncome(value)
        }}
      />
    )
  }
  return (
    <div className="health-income">
      <span className="health-income__label">{text.profileIncome}</span>
      <strong data-ph-mask="">{formatCurrency(parseNumberOr(annualIncome, 0), language)}</strong>
      <Button size="sm" variant="secondary" onClick={() => sendWindowEvent('tools-reset')}>
        {text.edit}
        <ArrowRight size={14} aria-hidden />
      </Button>
    </div>
  )
}

/** The four figures that the score takes from the person. All calculators share them. */
export function HealthInputs({ hasHoldings }: { hasHoldings: boolean }) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const profile = useSharedProfile()
  const filled = HEALTH_FIELDS.filter((name) => profile[name] !== '').length
  return (
    <>
      <StepLabel num="01" title={text.numbersStep} caption={text.filled(filled)} />
      <div className="tool-fields health-fields">
        <Income />
        <HealthAmountField
          name="monthlyExpenses"
          label={text.monthlyExpenses}
          onChange={profile.setMonthlyExpenses}
        />
        <HealthAmountField
          name="emergencyCash"
          label={text.emergencyCash}
          onChange={profile.setEmergencyCash}
        />
        <HealthAmountField
          name="nonMortgageDebt"
          label={VITAL_LABELS.debt[language]}
          onChange={profile.setNonMortgageDebt}
        />
      </div>
      {!hasHoldings && <p className="tool-note">{text.noHoldings}</p>}
    </>
  )
}
