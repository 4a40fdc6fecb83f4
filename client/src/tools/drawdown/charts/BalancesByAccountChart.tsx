import type { ComponentProps } from 'react'
import type { DrawdownScheduleRow } from '../../../engines/retirement/drawdown/types'
import { useTexts } from '../../../state/language/useTexts'
import { SeriesChart } from '../../kit/results/SeriesChart'
import { balanceChartRow, DRAWDOWN_SOURCE_COLORS, rrifMarker, SERIES_TEXTS } from './series'

const ACCOUNTS = ['tfsa', 'rrif', 'nonReg'] as const

interface BalancesByAccountChartProps {
  schedule: readonly DrawdownScheduleRow[]
  height?: ComponentProps<typeof SeriesChart>['height']
}

/** What is left in each account at the end of every year. */
export function BalancesByAccountChart({ schedule, height }: BalancesByAccountChartProps) {
  const text = useTexts(SERIES_TEXTS)
  return (
    <SeriesChart
      kind="lines"
      name={text.balancesByAge}
      height={height}
      data={schedule.map(balanceChartRow)}
      step="age"
      stepName={text.age}
      minTickGap={24}
      series={ACCOUNTS.map((key) => ({
        key,
        name: text[key],
        color: DRAWDOWN_SOURCE_COLORS[key],
        strokeWidth: 2.2,
      }))}
      marker={rrifMarker(schedule, text.rrifMarker)}
    />
  )
}
