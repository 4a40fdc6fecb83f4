import { useLanguage } from '../../state/language/LanguageProvider'
import '../../ui/fields/cells.css'
import { StepLabel } from '../../ui/panes/StepLabel'
import { TabSelector } from '../../ui/tabs/TabSelector'
import { ChoiceField } from '../kit/form/ChoiceField'
import { MoneyField } from '../kit/form/FormField'
import type { ToolForm } from '../kit/form/useToolForm'
import '../kit/layout/layout.css'
import type { DEBT_FORM } from './form'
import { DebtList } from './list/DebtList'
import { PAYMENT_FREQUENCIES } from './list/debts'
import { TEXTS as LIST_TEXTS } from './list/texts'
import { TEXTS } from './texts'

export function PlannerInputs({ form }: { form: ToolForm<typeof DEBT_FORM> }) {
  const { t, language } = useLanguage('debt')
  const text = TEXTS[language]
  const { step, caption } = LIST_TEXTS[language]
  const { method } = form.values
  return (
    <>
      <StepLabel num="01" title={step} caption={caption} />
      <DebtList field={form.field('debts')} usedIn="planner" />
      <StepLabel num="02" title={text.strategyStep} caption={text.strategyCaption} />
      <TabSelector
        semantics="radio"
        ariaLabel={text.method}
        style={{ flexWrap: 'wrap' }}
        buttonStyle={{ flexBasis: '100%', whiteSpace: 'normal' }}
        flipOnActiveClick={false}
        value={method}
        onChange={(chosen) => form.set('method', chosen)}
        options={[
          { key: 'avalanche', label: t('debt.avalanche') },
          { key: 'snowball', label: t('debt.snowball') },
        ]}
      />
      <p className="tool-note">{text[`${method}Hint`]}</p>
      <div className="tool-fields">
        <MoneyField field={form.field('extraPayment')} label={text.extraPayment} />
        <ChoiceField field={form.field('frequency')} label={text.frequency}>
          {PAYMENT_FREQUENCIES.map((frequency) => (
            <option key={frequency} value={frequency}>
              {t(`debt.${frequency}`)}
            </option>
          ))}
        </ChoiceField>
      </div>
      <p className="tool-note">{text.extraNote}</p>
    </>
  )
}
