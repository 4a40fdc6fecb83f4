import type { RefObject } from 'react'
import { useLanguage } from '../../state/language/LanguageProvider'
import { ClearButton } from '../../ui/numberInput/ClearButton'
import { NumberInput } from '../../ui/numberInput/NumberInput'
import { StepLabel } from '../../ui/panes/StepLabel'
import { PctInput } from '../../ui/percentInput/PctInput'
import type { ToolForm } from '../kit/form/useToolForm'
import { FieldCell } from '../kit/layout/FieldCell'
import type { GOAL_FORM } from './form'
import { TEXTS } from './texts'

const MONEY = { type: 'currency', allowClamp: true } as const
/** In years, and short enough to be read in the field. */
const ONE_MONTH = 0.0833

interface GoalInputsProps {
  form: ToolForm<typeof GOAL_FORM>
  currentRef: RefObject<HTMLDivElement | null>
  rateRef: RefObject<HTMLDivElement | null>
  defaultRate: string
}

export function GoalInputs({ form, currentRef, rateRef, defaultRate }: GoalInputsProps) {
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
        <FieldCell label={text.target}>
          <NumberInput
            {...form.field('target')}
            suffix="$"
            clearable
            defaultValue=""
            validationRule={MONEY}
          />
        </FieldCell>
        <FieldCell label={text.years}>
          <PctInput {...form.field('years')} suffix={text.yearsUnit} step={0.25} min={ONE_MONTH} max={50} />
        </FieldCell>
      </div>
      <StepLabel num="02" title={text.planStep} caption={text.planCaption} />
      <div className="tool-fields">
        <FieldCell label={text.current} tip={text.currentTip}>
          <div ref={currentRef}>
            <NumberInput
              {...form.field('current')}
              suffix="$"
              clearable
              defaultValue=""
              validationRule={MONEY}
            />
          </div>
        </FieldCell>
        <FieldCell label={text.rate} tip={text.rateTip}>
          <div ref={rateRef}>
            <PctInput
              {...form.field('rate')}
              clearable
              defaultValue={defaultRate}
              validationRule={{ type: 'percent-rate', allowClamp: true }}
            />
          </div>
        </FieldCell>
      </div>
      <p className="tool-note">{text.rateNote}</p>
    </>
  )
}
