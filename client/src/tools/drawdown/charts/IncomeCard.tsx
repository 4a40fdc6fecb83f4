import type { TooltipContentProps } from 'recharts'
import { formatCurrency } from '../../../lib/format'
import type { Language } from '../../../lib/language'
import { formatShareText } from '../../../lib/shareText'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { ChartTooltipCard } from '../../../ui/chart/TooltipCard'
import {
  DRAWDOWN_INCOME_SOURCES,
  DRAWDOWN_SOURCE_COLORS,
  type IncomeChartRow,
  NET_LINES,
  SERIES_TEXTS,
} from './series'

/** What a year leaves to spend, with its share of the target. */
export const deliveredText = ({ actualNet, targetNet }: IncomeChartRow, language: Language) =>
  targetNet > 0
    ? `${formatCurrency(actualNet, language)} (${formatShareText(actualNet, targetNet, language)})`
    : formatCurrency(actualNet, language)

/** The tooltip of a year: where its income comes from, and how much of the target is left after tax. */
export function IncomeCard({ active, payload }: Partial<Pick<TooltipContentProps, 'active' | 'payload'>>) {
  const { language } = useLanguage()
  const text = SERIES_TEXTS[language]
  const row = payload?.[0]?.payload as IncomeChartRow | undefined
  if (!active || !row) return null
  const money = (amount: number) => formatCurrency(amount, language)
  return (
    <ChartTooltipCard
      heading={`${text.age} ${row.age}`}
      rows={DRAWDOWN_INCOME_SOURCES.filter((key) => row[key] > 0).map((key) => ({
        key,
        name: text[key],
        value: money(row[key]),
        color: DRAWDOWN_SOURCE_COLORS[key],
      }))}
      footerRows={[
        { key: 'total', name: text.total, value: money(row.total) },
        ...(row.targetNet > 0 ? NET_LINES : []).map(({ key, dash }) => ({
          key,
          name: text[key],
          value: key === 'targetNet' ? money(row.targetNet) : deliveredText(row, language),
          color: 'var(--text-primary)',
          mark: { kind: 'line' as const, dash },
        })),
      ]}
    />
  )
}
