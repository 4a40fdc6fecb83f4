import { formatCurrency } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import '../../ui/fields/cells.css'
import { TabSelector } from '../../ui/tabs/TabSelector'
import { ChoiceField } from '../kit/form/ChoiceField'
import { FormCell } from '../kit/form/FormCell'
import { MoneyField, PercentField } from '../kit/form/FormField'
import type { ToolForm } from '../kit/form/useToolForm'
import { ProvinceSelect } from '../kit/layout/ProvinceSelect'
import { AdvancedInputs } from './AdvancedInputs'
import { hourlyIncome, isHourly } from './calculation'
import { PAY_FREQUENCY_KEYS, type PAYROLL_FORM, type PayrollValues } from './form'
import './payroll.css'
import { bracketedPeriod, TEXTS } from './texts'

export interface PayrollInputsProps {
  form: ToolForm<typeof PAYROLL_FORM>
}

function WorkMode({ form }: PayrollInputsProps) {
  const text = TEXTS[useLanguage().language]
  return (
    <div className="payroll-work-mode">
      <span className="tool-label">{text.incomeType}</span>
      <TabSelector
        semantics="radio"
        size="sm"
        ariaLabel={text.workMode}
        value={form.values.workMode}
        onChange={(mode) => form.set('workMode', mode)}
        options={[
          { key: 'salaried', label: text.salaried },
          { key: 'hourly', label: text.hourly },
        ]}
      />
    </div>
  )
}

function Salary({ form }: PayrollInputsProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { tab, inputMode, frequency } = form.values
  return (
    <>
      {tab === 'advanced' && (
        <ChoiceField field={form.field('inputMode')} label={text.mode}>
          <option value="gross">{text.gross}</option>
          <option value="net">{text.net}</option>
        </ChoiceField>
      )}
      {inputMode === 'net' ? (
        <MoneyField
          field={form.field('netInput')}
          label={text.netInput(bracketedPeriod(frequency, language))}
        />
      ) : (
        // The field starts with the profile's income. Once it is emptied, it stays empty.
        <MoneyField field={form.field('grossInput')} label={text.grossInput} defaultValue="" />
      )}
    </>
  )
}

const HOURS_IN_WEEK = 168
const WEEKS_IN_YEAR = 52
const MOST_PER_HOUR = 500

function Wages({ form }: PayrollInputsProps) {
  const text = TEXTS[useLanguage().language]
  return (
    <>
      <MoneyField
        field={form.field('hourlyRate')}
        label={text.hourlyRate}
        suffix="$/h"
        validationRule={{ type: 'currency', max: MOST_PER_HOUR, allowClamp: true }}
      />
      <PercentField
        field={form.field('hoursPerWeek')}
        label={text.hoursPerWeek}
        suffix="h"
        step={1}
        min={1}
        max={HOURS_IN_WEEK}
        // Decimals are allowed: a week can have 37.5 hours.
        validationRule={{ type: 'currency', max: HOURS_IN_WEEK, allowClamp: true }}
      />
      <MoneyField field={form.field('tipsPerWeek')} label={text.tipsPerWeek} />
      <PercentField
        field={form.field('weeksPerYear')}
        label={text.weeksPerYear}
        suffix={text.weeks}
        step={1}
        min={1}
        max={WEEKS_IN_YEAR}
        validationRule={{ type: 'count', max: WEEKS_IN_YEAR, allowClamp: true }}
      />
    </>
  )
}

export function PayrollInputs({ form }: PayrollInputsProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { values } = form
  const isAdvanced = values.tab === 'advanced'
  const hasWages = isHourly(values)
  const income = hasWages ? hourlyIncome(values) : 0
  return (
    <>
      {isAdvanced && <WorkMode form={form} />}
      <div className="tool-fields">
        {hasWages ? <Wages form={form} /> : <Salary form={form} />}
        {hasWages && (
          <p className="payroll-income tool-fields__wide" data-ph-mask="words">
            {income > 0 && (
              <>
                {text.hourlyIncome}
                <strong>{formatCurrency(income, language, { decimals: 2 })}</strong>
              </>
            )}
          </p>
        )}
        <FormCell field={form.field('selectedProvince')} label={text.province}>
          <ProvinceSelect
            value={values.selectedProvince}
            onChange={(code) => form.set('selectedProvince', code as PayrollValues['selectedProvince'])}
          />
        </FormCell>
        <ChoiceField field={form.field('frequency')} label={text.frequency}>
          {PAY_FREQUENCY_KEYS.map((key) => (
            <option key={key} value={key}>
              {text[key]}
            </option>
          ))}
        </ChoiceField>
      </div>
      {isAdvanced && <AdvancedInputs form={form} />}
    </>
  )
}
