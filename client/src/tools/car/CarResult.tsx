import { type ReactNode, useState } from 'react'
import { useLanguage } from '../../state/language/LanguageProvider'
import { StepLabel } from '../../ui/panes/StepLabel'
import '../kit/layout/layout.css'
import { ToolEmptyState } from '../kit/layout/ToolEmptyState'
import { CarChart } from './CarChart'
import { CostLedger } from './CostLedger'
import type { CostKey } from './figures'
import { LoanOrLease } from './LoanOrLease'
import { RESULT_TEXTS } from './resultTexts'
import { TermTotals } from './TermTotals'
import { TotalCost } from './TotalCost'
import type { Car } from './useCar'

const Heading = ({ children }: { children: ReactNode }) => (
  <div className="tool-chart-head">
    <h3>{children}</h3>
  </div>
)

export function CarResult({ car }: { car: Car }) {
  const { language, t } = useLanguage('car')
  const text = RESULT_TEXTS[language]
  const { figures, form } = car
  /** The cost whose row in the list has the pointer or the focus. */
  const [marked, setMarked] = useState<CostKey | null>(null)
  /** The part of the bar below that stands out. */
  const [inBar, setInBar] = useState<string | null>(null)
  const step = <StepLabel num="03" title={text.costsStep} />
  if (!(figures.price > 0)) {
    return (
      <>
        {step}
        <ToolEmptyState message={text.noPrice} />
      </>
    )
  }
  const { loanTerm, leaseTerm } = form.values
  const term = figures.isLease
    ? { n: leaseTerm, unit: t('car.months') }
    : { n: loanTerm, unit: t('car.years') }
  return (
    <>
      {step}
      <Heading>{text.eachMonth}</Heading>
      <CostLedger car={car} active={inBar ?? marked} onMark={setMarked} />
      <TotalCost figures={figures} energyType={form.values.energyType} marked={marked} onActive={setInBar} />
      <Heading>{t('car.overTerm', term)}</Heading>
      <TermTotals car={car} />
      <Heading>{figures.isLease ? text.leaseChart : text.loanChart}</Heading>
      <CarChart figures={figures} months={Number(leaseTerm)} />
      <Heading>{text.loanOrLease}</Heading>
      <LoanOrLease car={car} />
    </>
  )
}
