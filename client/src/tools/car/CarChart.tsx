import { useLanguage } from '../../state/language/LanguageProvider'
import { useCalculation } from '../kit/calculation/useCalculation'
import '../kit/layout/layout.css'
import { plotOnDemand } from '../kit/results/plotOnDemand'
import { buildsEquity, type CarFigures, leaseYears, loanYears } from './figures'
import { RESULT_TEXTS } from './resultTexts'

const CarPlot = plotOnDemand(async () => (await import('./CarPlot')).CarPlot)

type Course = Pick<CarFigures, 'isLease' | 'loan' | 'lease' | 'price' | 'leaseDown'> & { months: number }

const yearsOf = ({ isLease, loan, lease, price, leaseDown, months }: Course) =>
  isLease && lease ? leaseYears(lease, price, leaseDown, months) : loanYears(loan, price)

interface CarChartProps {
  figures: CarFigures
  /** The length of the lease. */
  months: number
}

/** What the car is worth from year to year, beside what is owed or was paid. */
export function CarChart({ figures, months }: CarChartProps) {
  const { language, t } = useLanguage('car')
  const text = RESULT_TEXTS[language]
  const { isLease, loan, lease, price, leaseDown } = figures
  // The same years while only a running cost changes: then the chart isn't drawn again.
  const { result: years = [] } = useCalculation(yearsOf, { isLease, loan, lease, price, leaseDown, months })
  // Without a loan, the car belongs to the person from the first day.
  const hasNoEquity = isLease || (loan.principal > 0 && !buildsEquity(loan, price))
  return (
    <>
      <p className="tool-note">{text.chartNote}</p>
      <CarPlot isLease={isLease} years={years} />
      {hasNoEquity && <p className="tool-note">{t('car.noEquity')}</p>}
    </>
  )
}
