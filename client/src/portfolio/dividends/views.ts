import type { MonthSet } from '../../engines/dividends'
import type { DividendTexts } from './texts'

export type DividendView = 'monthly' | 'quarterly' | 'annual'

/** What one bar stands for. */
export interface Period {
  /** The label under the bar. */
  label: string
  /** The title of the bar's breakdown. */
  title: string
  months: MonthSet
}

const ALL_MONTHS = Array.from({ length: 12 }, (_, month) => month)

export function periodsOf(view: DividendView, text: DividendTexts): Period[] {
  if (view === 'annual') return [{ label: text.annual, title: text.annual, months: ALL_MONTHS }]
  if (view === 'quarterly') {
    return text.quarters.map((label, quarter) => ({
      label,
      title: label,
      months: ALL_MONTHS.slice(quarter * 3, quarter * 3 + 3),
    }))
  }
  return text.shortMonths.map((label, month) => ({
    label,
    title: text.months[month] ?? label,
    months: [month],
  }))
}

/** Read each time the panel is drawn: a page can stay open into the next month. */
export const thisMonth = () => new Date().getMonth()
