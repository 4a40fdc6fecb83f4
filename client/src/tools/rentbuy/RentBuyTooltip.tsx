import { formatCurrency } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { ChartTooltipCard } from '../../ui/chart/TooltipCard'
import type { RentVsBuyYearRow } from './calculation'
import { CHART_TEXTS } from './resultTexts'

export interface RentBuySides {
  buyLabel: string
  buyAhead: string
  buyColor: string
  rentColor: string
}

interface RentBuyTooltipProps extends RentBuySides {
  /** True if the chart has lines: the tooltip's marks are then lines too. */
  lines: boolean
  /** The chart library passes these two. */
  active?: boolean
  payload?: readonly { payload?: RentVsBuyYearRow }[]
}

/** Both sides in the year under the pointer, and which of them is ahead. */
export function RentBuyTooltip(props: RentBuyTooltipProps) {
  const { active, payload, buyLabel, buyAhead, buyColor, rentColor, lines } = props
  const { language } = useLanguage()
  const text = CHART_TEXTS[language]
  const row = payload?.[0]?.payload
  if (!active || !row) return null
  const money = (amount: number) => formatCurrency(amount, language)
  const isBuyAhead = row.diff >= 0
  const mark = { kind: lines ? 'line' : 'dot' } as const
  return (
    <ChartTooltipCard
      heading={`${text.year} ${row.year}`}
      rows={[
        { key: 'buy', name: buyLabel, value: money(row.rentNWAfterTax + row.diff), color: buyColor, mark },
        { key: 'rent', name: text.rent, value: money(row.rentNWAfterTax), color: rentColor, mark },
      ]}
      footer={
        <>
          <span style={{ color: isBuyAhead ? buyColor : rentColor }}>{isBuyAhead ? '▲' : '▼'}</span>{' '}
          {isBuyAhead ? buyAhead : text.rentAhead} {money(row.excessNW)}
        </>
      }
    />
  )
}
