import type { CpiRegion } from '../../data/priceIndex/priceIndex'
import { formatPercent } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { InputGroup } from '../../ui/collapsible/InputGroup'
import '../../ui/fields/cells.css'
import { FieldCell } from '../../ui/fields/FieldCell'
import { MetricCard } from '../../ui/metricCard/MetricCard'
import { NumberInput } from '../../ui/numberInput/NumberInput'
import type { ToolForm } from '../kit/form/useToolForm'
import '../kit/layout/layout.css'
import { compareRaise, type RaiseComparison } from './calculation'
import { INFLATION_FORM } from './form'
import { YearField } from './InflationInputs'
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
      <div className="tool-metrics">
        <MetricCard size="supporting" muted value={percent(raise.nominalPct)} label={text.nominalRaise} />
        <MetricCard
          size="supporting"
          muted
          value={percent(raise.cumulativeInflation)}
          label={text.cumulativeInflation}
        />
        <MetricCard
          size="supporting"
          value={percent(raise.realPct)}
          label={text.realRaise}
          color={beatInflation ? 'var(--accent-green)' : 'var(--accent-pink)'}
        />
      </div>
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
  const money = {
    suffix: '$',
    clearable: true,
    validationRule: { type: 'currency', allowClamp: true },
  } as const
  return (
    <InputGroup title={text.raise} defaultOpen={false}>
      <div className="tool-fields" data-columns="2">
        <FieldCell label={text.salaryA}>
          <NumberInput {...form.field('salaryA')} {...money} placeholder={text.salaryAPlaceholder} />
        </FieldCell>
        <YearField
          field={form.field('yearA')}
          label={text.yearA}
          defaultYear={INFLATION_FORM.yearA.initial}
        />
        <FieldCell label={text.salaryB}>
          <NumberInput {...form.field('salaryB')} {...money} placeholder={text.salaryBPlaceholder} />
        </FieldCell>
        <YearField
          field={form.field('yearB')}
          label={text.yearB}
          defaultYear={INFLATION_FORM.yearB.initial}
        />
      </div>
      {raise ? <RaiseResult raise={raise} /> : <p className="tool-note">{text.noRaise}</p>}
    </InputGroup>
  )
}
