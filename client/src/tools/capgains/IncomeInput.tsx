import { formatCurrency, formatPercent } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useSharedProfile } from '../../state/sharedProfile/sharedProfileContext'
import { Button } from '../../ui/button/Button'
import { StepLabel } from '../../ui/panes/StepLabel'
import { NumberInput } from '../../ui/numberInput/NumberInput'
import { YesNoField } from '../kit/form/ChoiceField'
import type { ToolForm } from '../kit/form/useToolForm'
import '../kit/layout/layout.css'
import './capgains.css'
import type { CAPGAINS_FORM } from './form'
import { TEXTS } from './texts'

interface IncomeInputProps {
  form: ToolForm<typeof CAPGAINS_FORM>
  /** 0 when the profile has none. */
  profileIncome: number
  typedIncome: string
  onType: (income: string) => void
  /** Null when no gain is taxed. */
  marginalRate: number | null
}

/** The gain comes on top of the year's income, which decides how much of it the tax takes. */
export function IncomeInput({ form, profileIncome, typedIncome, onType, marginalRate }: IncomeInputProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { setAnnualIncome } = useSharedProfile()
  const isIncluded = form.values.includeIncome
  return (
    <>
      <StepLabel num="02" title={text.situationStep} />
      <div className="gain-income">
        <YesNoField field={form.field('includeIncome')} label={text.includeIncome} />
        {!isIncluded && <span>{text.withoutIncome}</span>}
        {isIncluded && profileIncome > 0 && (
          <span data-ph-mask="">
            {formatCurrency(profileIncome, language)}
            {text.perYear}
            {marginalRate !== null &&
              ` ·\u00a0${text.marginal(formatPercent(marginalRate * 100, language, 0))}`}
          </span>
        )}
        {isIncluded && profileIncome <= 0 && (
          <>
            <div className="gain-income__entry">
              <NumberInput
                compact
                value={typedIncome}
                onChange={onType}
                suffix="$"
                ariaLabel={text.annualIncome}
                placeholder={text.incomeExample}
              />
              {typedIncome && (
                <Button size="sm" variant="secondary" onClick={() => setAnnualIncome(typedIncome)}>
                  {text.confirm}
                </Button>
              )}
            </div>
            <span>{text.noIncome}</span>
          </>
        )}
      </div>
    </>
  )
}
