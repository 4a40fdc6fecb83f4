import { useTexts } from '../../../state/language/useTexts'
import { PercentField } from '../form/FormField'
import type { ToolField } from '../form/useToolForm'
import { TEXTS } from './volatilityTexts'

/** How much the returns of a simulation vary. */
export function VolatilityField({ field }: { field: ToolField }) {
  const text = useTexts(TEXTS)
  return <PercentField field={field} label={text.volatility} tip={text.volatilityTip} />
}
