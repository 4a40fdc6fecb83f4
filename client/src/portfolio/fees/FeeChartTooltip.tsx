import type { TooltipContentProps } from 'recharts'
import type { FeeDragYear } from '../../engines/fundFees'
import { formatCurrency } from '../../lib/format'
import type { Language } from '../../lib/language'
import { useChartFrame } from '../../ui/chart/frameContext'
import { ChartTooltipCard } from '../../ui/chart/TooltipCard'
import { TEXTS } from './texts'

interface FeeChartTooltipProps extends Partial<Pick<TooltipContentProps, 'active' | 'payload'>> {
  language: Language
  grossColor: string
  netColor: string
}

/** One year's tooltip: the amount without fees, the amount with them, and the difference. */
export function FeeChartTooltip({ active, payload, language, grossColor, netColor }: FeeChartTooltipProps) {
  const marks = useChartFrame()?.marks
  const point = payload?.[0]?.payload as FeeDragYear | undefined
  if (!active || !point) return null
  const text = TEXTS[language]
  const money = (amount: number) => formatCurrency(amount, language, { abs: true })
  const line = { kind: 'line' } as const
  return (
    <ChartTooltipCard
      heading={`${text.year} ${point.year}`}
      rows={[
        {
          key: 'gross',
          name: text.beforeFees,
          value: money(point.gross),
          color: grossColor,
          mark: marks?.get('gross') ?? line,
        },
        {
          key: 'net',
          name: text.afterFees,
          value: money(point.net),
          color: netColor,
          mark: marks?.get('net') ?? line,
        },
      ]}
      footerRows={[{ key: 'cost', name: text.feeCost, value: money(point.gross - point.net) }]}
    />
  )
}
