import { useTexts } from '../../state/language/useTexts'
import type { FieldRule } from '../../ui/fields/fieldRules'
import { TogglePill } from '../../ui/toggles/toggles'
import { PercentField } from '../kit/form/FormField'
import type { ToolForm } from '../kit/form/useToolForm'
import type { RENTBUY_FORM } from './form'
import './rentbuy.css'
import { TEXTS } from './texts'

/** What is paid on a sale or a purchase, in percent of the price. */
export const FEE_RULE: FieldRule = { type: 'percent-extended', max: 10, allowClamp: true }

/** What a sale costs, with a switch that leaves it out of the comparison. */
export function SellingCosts({ form, tip }: { form: ToolForm<typeof RENTBUY_FORM>; tip: string }) {
  const text = useTexts(TEXTS)
  const { includeSellingCosts } = form.values
  return (
    <PercentField
      field={form.field('sellingCostPct')}
      label={text.sellingCosts}
      tip={tip}
      max={FEE_RULE.max}
      validationRule={FEE_RULE}
      above={
        <TogglePill
          checked={includeSellingCosts}
          ariaLabel={`${text.sellingCosts}: ${includeSellingCosts ? text.on : text.off}`}
          onToggle={() => form.set('includeSellingCosts', !includeSellingCosts)}
        >
          {includeSellingCosts ? text.on : text.off}
        </TogglePill>
      }
    />
  )
}
