import { useLanguage } from '../../state/language/LanguageProvider'
import '../../ui/fields/cells.css'
import { FieldCell } from '../../ui/fields/FieldCell'
import '../../ui/fields/fields.css'
import { ClearButton } from '../../ui/numberInput/ClearButton'
import { StepLabel } from '../../ui/panes/StepLabel'
import { PctInput } from '../../ui/percentInput/PctInput'
import { MoneyField, PercentField } from '../kit/form/FormField'
import type { ToolForm } from '../kit/form/useToolForm'
import '../kit/layout/layout.css'
import type { GOAL_FORM } from './form'
import { TEXTS } from './texts'

/** In years, and short enough to be read in the field. */
const ONE_MONTH = 0.0833

interface GoalInputsProps {
  form: ToolForm<typeof GOAL_FORM>
  defaultRate: string
}

export function GoalInputs({ form, defaultRate }: GoalInputsProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { goalName } = form.values
  return (
    <>
      <StepLabel num="01" title={text.goalStep} caption={text.goalCaption} />
      <div className="tool-fields">
        <FieldCell label={text.name} className="tool-fields__wide">
          <div className="tool-input number-input-clearable has-clearable">
            <input
              className="number-input-inner"
              value={goalName}
              placeholder={text.namePlaceholder}
              autoCapitalize="sentences"
              onChange={(event) => form.set('goalName', event.target.value)}
              onBlur={() =>
                form.set(
                  'goalName',
                  goalName.replace(/^[a-z]/, (letter) => letter.toUpperCase()),
                )
              }
            />
            {goalName && (
              <ClearButton label={text.clear} disabled={false} onClear={() => form.set('goalName', '')} />
            )}
          </div>
        </FieldCell>
        <MoneyField field={form.field('target')} label={text.target} />
        <FieldCell label={text.years}>
          <PctInput {...form.field('years')} suffix={text.yearsUnit} step={0.25} min={ONE_MONTH} max={50} />
        </FieldCell>
      </div>
      <StepLabel num="02" title={text.planStep} caption={text.planCaption} />
      <div className="tool-fields">
        <MoneyField field={form.field('current')} label={text.current} tip={text.currentTip} />
        <PercentField
          field={form.field('rate')}
          label={text.rate}
          tip={text.rateTip}
          defaultValue={defaultRate}
        />
      </div>
      <p className="tool-note">{text.rateNote}</p>
    </>
  )
}
