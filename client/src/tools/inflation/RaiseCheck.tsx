import type { CpiRegion } from '../../data/priceIndex/priceIndex'
import { formatPercent } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { InputGroup } from '../../ui/collapsible/InputGroup'
import '../../ui/fields/cells.css'
import { MoneyField } from '../kit/form/FormField'
import type { ToolForm } from '../kit/form/useToolForm'
import '../kit/layout/layout.css'
import { Figures } from '../kit/results/Figures'
import { compareRaise, type RaiseComparison, wholeNumber } from './calculation'
import { CPI_FIRST_YEAR, type INFLATION_FORM } from './form'
import { PriceYearField } from './InflationInputs'
import { useInflationMoney } from './money'
import { TEXTS } from './texts'

function RaiseResult({ raise }: { raise: RaiseComparison }) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const money = useInflationMoney()
  const { yearA, yearB, salaryA, salaryB, adjustedSalaryA, years, beatInflation } = raise
  const percent = (value: number) => `${value >= 0 ? '+' : ''}${formatPercent(value, language, 1)}`
  return (
    <>
      <Figures
        figures={[
          { label: text.nominalRaise, value: percent(raise.nominalPct), muted: true },
          { label: text.cumulativeInflation, value: percent(raise.cumulativeInflation), muted: true },
          {
            label: text.realRaise,
            value: percent(raise.realPct),
            color: beatInflation ? 'var(--accent-green)' : 'var(--accent-pink)',
          },
        ]}
      />
      <p>
        {beatInflation
          ? text.beaten(
              years,
              money(salaryA),
              yearA,
              money(adjustedSalaryA),
              yearB,
              money(salaryB - adjustedSalaryA),
            )
          : text.notBeaten(years, money(salaryA), yearA, money(adjustedSalaryA), yearB)}
      </p>
    </>
  )
}

/** Compares two salaries of two years by what they buy. */
export function RaiseCheck({ form, region }: { form: ToolForm<typeof INFLATION_FORM>; region: CpiRegion }) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const raise = compareRaise(form.values, region)
  const isTooEarly = [form.values.yearA, form.values.yearB]
    .map(wholeNumber)
    .some((year) => year > 0 && year < CPI_FIRST_YEAR)
  return (
    <InputGroup title={text.raise} defaultOpen={false}>
      <div className="tool-fields" data-columns="2">
        <MoneyField
          field={form.field('salaryA')}
          label={text.salaryA}
          placeholder={text.salaryAPlaceholder}
          defaultValue={undefined}
        />
        <PriceYearField field={form.field('yearA')} label={text.yearA} />
        <MoneyField
          field={form.field('salaryB')}
          label={text.salaryB}
          placeholder={text.salaryBPlaceholder}
          defaultValue={undefined}
        />
        <PriceYearField field={form.field('yearB')} label={text.yearB} />
      </div>
      {raise ? (
        <RaiseResult raise={raise} />
      ) : (
        <p className="tool-note">{isTooEarly ? text.tooEarly : text.noRaise}</p>
      )}
    </InputGroup>
  )
}
