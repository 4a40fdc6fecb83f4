import { useState } from 'react'
import type { DrawdownInputs } from '../../engines/retirement/drawdown/types'
import { formatCurrency } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { Button } from '../../ui/button/Button'
import { passFocusOn } from '../../ui/overlay/focus'
import { CustomSelect } from '../../ui/select/CustomSelect'
import { useCalculation } from '../kit/calculation/useCalculation'
import type { ToolField } from '../kit/form/useToolForm'
import '../kit/layout/layout.css'
import { earliestRetirement, GOAL_AGES, GOAL_LAST_AGE, retiringAt } from './calculation'
import './drawdown.css'
import { GOAL_TEXTS } from './inputTexts'
import { TEXTS } from './texts'

interface GoalSeekProps {
  inputs: DrawdownInputs
  profileAge: number | undefined
  retirementAge: ToolField
}

/** The earliest retirement with which the money lasts to a chosen age. */
export function GoalSeek({ inputs, profileAge, retirementAge }: GoalSeekProps) {
  const { language } = useLanguage()
  const text = GOAL_TEXTS[language]
  const [target, setTarget] = useState<string>('95')
  const hasSpending = inputs.annualSpend > 0
  const question = { inputs, profileAge, targetAge: Number(target) }
  const { result: answer } = useCalculation(earliestRetirement, question, hasSpending)
  const isTooLate = retiringAt(inputs, GOAL_LAST_AGE, profileAge) === null
  return (
    <section className="tool-aside goal-seek">
      <h3>{text.title}</h3>
      <p>{text.intro}</p>
      <div className="goal-seek__target">
        {text.lastTo}
        <CustomSelect
          value={target}
          onChange={setTarget}
          dropdownMinWidth={80}
          renderTrigger={({ selectedLabel, isOpen, toggle, triggerProps }) => (
            <button
              {...triggerProps}
              type="button"
              className="goal-seek__age"
              aria-label={`${text.lastTo} ${selectedLabel}`}
              onClick={toggle}
            >
              {selectedLabel} <span data-open={isOpen}>▾</span>
            </button>
          )}
        >
          {GOAL_AGES.map((age) => (
            <option key={age} value={age}>
              {age}
            </option>
          ))}
        </CustomSelect>
      </div>
      <div className="goal-seek__answer" role="status" data-ph-mask="words">
        {answer ? (
          <>
            <p>
              → <strong>{text.found(answer.age, answer.exhaustionAge)}</strong>
              {answer.endingBalance >= 0.5 ? text.left(formatCurrency(answer.endingBalance, language)) : '.'}
            </p>
            {String(answer.age) !== retirementAge.value.trim() && (
              <Button
                size="sm"
                variant="secondary"
                onClick={() => {
                  passFocusOn()
                  retirementAge.take(String(answer.age))
                }}
              >
                {text.apply(answer.age)}
              </Button>
            )}
          </>
        ) : (
          <p>{hasSpending ? (isTooLate ? text.tooLate : text.none(target)) : TEXTS[language].noSpending}</p>
        )}
      </div>
      <p>
        <em>{text.closing}</em>
      </p>
    </section>
  )
}
