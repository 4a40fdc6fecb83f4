import { ChartLine } from 'lucide-react'
import { useDeferredValue, useMemo, useState } from 'react'
import { projectPortfolio } from '../../engines/portfolioProjection'
import { useThisYear } from '../../lib/useThisYear'
import { useTexts } from '../../state/language/useTexts'
import { usePortfolio } from '../../state/portfolio/portfolioContext'
import { useHoldingTotals } from '../figures/useHoldingTotals'
import { ChartSection } from '../page/ChartSection'
import { INITIAL_FORM, readForm } from './form'
import { ProjectionChart } from './ProjectionChart'
import { ProjectionFigures } from './ProjectionFigures'
import { ProjectionInputs } from './ProjectionInputs'
import { TEXTS } from './texts'

/** What the portfolio may become. */
export function ProjectionsPanel() {
  const text = useTexts(TEXTS)
  const { displayHoldings } = usePortfolio()
  const { totalValueCad, totalAnnualDivCad, yieldPercent } = useHoldingTotals()
  const startYear = useThisYear()
  const [form, setForm] = useState(INITIAL_FORM)
  const years = useMemo(
    () =>
      projectPortfolio({
        ...readForm(form),
        valueCad: totalValueCad,
        dividendsCad: totalAnnualDivCad,
        startYear,
      }),
    [form, totalValueCad, totalAnnualDivCad, startYear],
  )
  // The figures change with each key; the chart follows as soon as it can.
  const drawn = useDeferredValue(years)
  const last = years.at(-1)
  if (displayHoldings.length === 0 || !last) return null
  const title = text.title(years.length - 1)
  return (
    <ChartSection title={title} icon={<ChartLine size={20} aria-hidden />} subtitle={text.subtitle}>
      <ProjectionFigures {...last} />
      <ProjectionInputs
        valueCad={totalValueCad}
        yieldPercent={yieldPercent}
        form={form}
        onChange={(change) => setForm({ ...form, ...change })}
      />
      <ProjectionChart name={title} years={drawn} />
    </ChartSection>
  )
}
