import type { ReactNode } from 'react'
import { formatCurrency } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import '../kit/layout/layout.css'
import { ResponsiveYearTable } from '../kit/results/ResponsiveYearTable'
import { tfsaLimits } from './calculation'
import { thisYear } from './form'
import './registered.css'
import { TEXTS } from './texts'

/** The TFSA limit of every year so far. */
export function TfsaLimitsTable() {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const currentYear = thisYear()
  const cell = (year: number, content: ReactNode) =>
    year === currentYear ? <strong>{content}</strong> : content
  return (
    <div className="tfsa-limits">
      <ResponsiveYearTable
        caption={text.annualLimit}
        mobileMode="scroll"
        rows={tfsaLimits(currentYear)}
        rowKey={({ year }) => year}
        columns={[
          { key: 'year', label: text.year, render: ({ year }) => cell(year, year) },
          {
            key: 'limit',
            label: text.annualLimit,
            render: ({ year, limit }) => cell(year, formatCurrency(limit, language)),
          },
          {
            key: 'cumulative',
            label: text.cumulative,
            render: ({ year, cumulative }) => cell(year, formatCurrency(cumulative, language)),
          },
        ]}
      />
      <p className="tool-note">{text.limitsNote}</p>
    </div>
  )
}
