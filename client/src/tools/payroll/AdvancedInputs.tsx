import { useLanguage } from '../../state/language/LanguageProvider'
import { InputGroup } from '../../ui/collapsible/InputGroup'
import '../../ui/fields/cells.css'
import { NumberInput } from '../../ui/numberInput/NumberInput'
import { TabSelector } from '../../ui/tabs/TabSelector'
import { ChoiceField } from '../kit/form/ChoiceField'
import { MoneyField } from '../kit/form/FormField'
import { NameInput } from '../kit/form/NameInput'
import { UnitField } from '../kit/form/UnitField'
import { useUnitValue } from '../kit/form/useUnitValue'
import type { ToolField } from '../kit/form/useToolForm'
import { RowsEditor } from '../kit/rows/RowsEditor'
import { percentBase } from './calculation'
import { type AmountPeriod, CUSTOM_DEDUCTION, SITUATIONS } from './form'
import { LINE_TIPS } from './lineTexts'
import type { PayrollInputsProps } from './PayrollInputs'
import { bracketedPeriod, TEXTS } from './texts'

const MONEY = { type: 'currency', allowClamp: true } as const
const PERCENT = { type: 'percent-rate', allowClamp: true } as const

/** Whether the amounts of a group are for one pay or for the year. */
function PeriodSwitch({ field, label }: { field: ToolField<AmountPeriod>; label: string }) {
  const text = TEXTS[useLanguage().language]
  return (
    <TabSelector
      semantics="radio"
      size="sm"
      ariaLabel={label}
      value={field.value}
      onChange={field.onChange}
      options={[
        { key: 'perPay', label: text.perPay },
        { key: 'annual', label: text.perYear },
      ]}
    />
  )
}

/** Adds to a label whether its amount is for one pay or for a year. */
function useWithPeriod({ form }: PayrollInputsProps, period: AmountPeriod) {
  const { language } = useLanguage()
  const name = bracketedPeriod(period === 'perPay' ? form.values.frequency : 'annual', language)
  return (label: string) => `${label} (${name})`
}

function Retirement({ form }: PayrollInputsProps) {
  const { t, language } = useLanguage('payroll')
  const text = TEXTS[language]
  const tips = LINE_TIPS[language]
  const withPeriod = useWithPeriod({ form }, form.values.retirementInputMode)
  const base = percentBase(form.values)
  const employee = useUnitValue(form, { value: 'rrspEmployee', unit: 'rrspEmployeeMode' }, base)
  const match = useUnitValue(form, { value: 'rrspEmployerMatch', unit: 'rrspEmployerMatchMode' }, base)
  const unitField = (unitValue: typeof employee, label: string) => ({
    unitValue,
    label: unitValue.unit === 'pct' ? label : withPeriod(label),
    validationRule: unitValue.unit === 'pct' ? PERCENT : MONEY,
  })
  return (
    <div className="tool-fields">
      <MoneyField field={form.field('rpaEmployee')} label={withPeriod(text.rpaEmployee)} tip={tips.rpa} />
      <MoneyField field={form.field('rpaEmployer')} label={withPeriod(text.rpaEmployer)} />
      <UnitField {...unitField(employee, t('payroll.rrspEmployee'))} tip={tips.rrsp} />
      <UnitField {...unitField(match, t('payroll.rrspEmployerMatch'))} />
      <MoneyField
        field={form.field('rpdbEmployer')}
        label={withPeriod(text.rpdbEmployer)}
        tip={text.rpdbTip}
      />
    </div>
  )
}

function Deductions({ form }: PayrollInputsProps) {
  const text = TEXTS[useLanguage().language]
  const withPeriod = useWithPeriod({ form }, form.values.deductionsInputMode)
  return (
    <>
      <div className="tool-fields">
        <MoneyField field={form.field('groupInsurance')} label={withPeriod(text.groupInsurance)} />
        <MoneyField field={form.field('unionDues')} label={withPeriod(text.unionDues)} />
      </div>
      <RowsEditor
        // A new key ends the undo of a removed row when the period changes: its old amount would be for the wrong
        // period.
        key={`${form.values.deductionsInputMode} ${form.values.frequency}`}
        field={form.field('customDeductions')}
        row={CUSTOM_DEDUCTION}
        label={text.ownDeductions}
        addLabel={text.addDeduction}
        nameOf={({ label }) => label || text.unnamed}
        head={(row) => (
          <NameInput {...row.field('label')} ariaLabel={text.deductionName} placeholder={text.name} />
        )}
      >
        {({ values, field }) => (
          <NumberInput
            value={values.annualAmount}
            onChange={field('annualAmount').onChange}
            ariaLabel={values.label ? text.amountOf(values.label) : text.amount}
            defaultValue="0"
            clearable
            suffix="$"
            validationRule={MONEY}
          />
        )}
      </RowsEditor>
    </>
  )
}

/** What a person may know beyond their salary; all of it can stay folded away. */
export function AdvancedInputs({ form }: PayrollInputsProps) {
  const text = TEXTS[useLanguage().language]
  return (
    <>
      <InputGroup title={text.personalSituation} defaultOpen={false}>
        <div className="tool-fields">
          <ChoiceField
            field={form.field('situation')}
            label={text.situation}
            tip={text.situationTip}
            dropdownMinWidth={320}
          >
            {SITUATIONS.map((situation) => (
              <option key={situation} value={situation}>
                {text[situation]}
              </option>
            ))}
          </ChoiceField>
        </div>
      </InputGroup>
      <InputGroup
        title={text.retirement}
        defaultOpen={false}
        aside={<PeriodSwitch field={form.field('retirementInputMode')} label={text.retirementMode} />}
      >
        <Retirement form={form} />
      </InputGroup>
      <InputGroup
        title={text.otherDeductions}
        defaultOpen={false}
        aside={<PeriodSwitch field={form.field('deductionsInputMode')} label={text.deductionsMode} />}
      >
        <Deductions form={form} />
      </InputGroup>
    </>
  )
}
