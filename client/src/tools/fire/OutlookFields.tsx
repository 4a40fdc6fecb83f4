import { FIRE_MAX_PLANNING_AGE, FIRE_MIN_PLANNING_AGE } from '../../data/calculatorDefaults'
import { useTexts } from '../../state/language/useTexts'
import '../../ui/fields/cells.css'
import { AgeField } from '../kit/form/FormField'
import type { ToolForm } from '../kit/form/useToolForm'
import { VolatilityField } from '../kit/simulation/VolatilityField'
import type { FIRE_FORM } from './form'
import { PROBABILITY_TEXTS } from './probabilityTexts'

/** The fields that only the simulation needs. */
export function OutlookFields({ form }: { form: ToolForm<typeof FIRE_FORM> }) {
  const text = useTexts(PROBABILITY_TEXTS)
  return (
    <div className="tool-fields">
      <VolatilityField field={form.field('volatility')} />
      <AgeField
        field={form.field('planningAge')}
        label={text.planningAge}
        tip={text.planningAgeTip}
        min={FIRE_MIN_PLANNING_AGE}
        max={FIRE_MAX_PLANNING_AGE}
      />
    </div>
  )
}
