import { useLanguage } from '../../state/language/LanguageProvider'
import { InputGroup } from '../../ui/collapsible/InputGroup'
import '../../ui/fields/cells.css'
import { StepLabel } from '../../ui/panes/StepLabel'
import { ChoiceField } from '../kit/form/ChoiceField'
import { MoneyField, PercentField } from '../kit/form/FormField'
import type { ToolForm } from '../kit/form/useToolForm'
import { renderTooltipCard } from '../kit/renderTooltipCard'
import './capgains.css'
import type { CAPGAINS_FORM } from './form'
import { TEXTS } from './texts'

export function PropertyInputs({ form }: { form: ToolForm<typeof CAPGAINS_FORM> }) {
  const text = TEXTS[useLanguage().language]
  return (
    <>
      <StepLabel num="01" title={text.propertyStep} />
      <InputGroup title={text.transaction}>
        <div className="tool-fields gain-fields">
          <MoneyField
            field={form.field('purchasePrice')}
            label={text.purchasePrice}
            tip={text.purchasePriceTip}
          />
          <MoneyField
            field={form.field('improvements')}
            label={text.improvements}
            tip={renderTooltipCard(text.improvementsTip)}
          />
          <MoneyField field={form.field('salePrice')} label={text.salePrice} tip={text.salePriceTip} />
          <PercentField
            field={form.field('sellingCostPct')}
            label={text.sellingCosts}
            tip={text.sellingCostsTip}
            max={20}
          />
          <ChoiceField
            field={form.field('propertyType')}
            label={text.propertyType}
            tip={renderTooltipCard(text.propertyTypeTip)}
          >
            <option value="primary">{text.primary}</option>
            <option value="revenue">{text.revenue}</option>
            <option value="mixed">{text.mixed}</option>
          </ChoiceField>
          {form.values.propertyType === 'mixed' && (
            <PercentField
              field={form.field('revenuePct')}
              label={text.revenuePct}
              tip={renderTooltipCard(text.revenuePctTip)}
              min={1}
              max={99}
              step={1}
            />
          )}
        </div>
      </InputGroup>
    </>
  )
}
