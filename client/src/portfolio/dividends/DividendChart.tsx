import { type KeyboardEvent, memo, type RefObject, useLayoutEffect, useRef } from 'react'
import { Bar, BarChart, Rectangle, ReferenceLine, useActiveTooltipLabel } from 'recharts'
import { formatCurrency } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { useTheme } from '../../state/theme/ThemeProvider'
import { ChartGrid, ChartXAxis, ChartYAxis, chartMarginFor } from '../../ui/chart/axes'
import { ChartFrame } from '../../ui/chart/ChartFrame'
import { ChartLegend } from '../../ui/chart/ChartLegend'
import { ChartTooltip } from '../../ui/chart/ChartTooltip'
import { cursorStroke, gainColor, mutedTextColor } from '../../ui/chart/theme'
import { useChartEntrance } from '../../ui/chart/useChartEntrance'
import './dividends.css'
import { TEXTS } from './texts'

type Label = string | number | undefined

/** Tells the keyboard's handler, which stands outside the chart, which bar the arrow keys have reached. */
function ActiveLabel({ labelRef }: { labelRef: RefObject<Label> }) {
  const active = useActiveTooltipLabel()
  useLayoutEffect(() => {
    labelRef.current = active
  }, [labelRef, active])
  return null
}

interface DividendBar {
  label: string
  amount: number
}

interface DividendChartProps {
  /** A key that changes with the view, and makes the bars grow again. */
  entranceKey: string
  bars: readonly DividendBar[]
  selected: string | null
  /** The bar of this month. */
  current?: string
  /** A line to compare the months with. */
  average?: number
  onPick: (label: string) => void
}

/** The dividends of each period; a press on a bar, or Enter, picks it. */
export const DividendChart = memo(function DividendChart(props: DividendChartProps) {
  const { entranceKey, bars, selected, current, average, onPick } = props
  const { language } = useLanguage()
  const text = useTexts(TEXTS)
  const { theme } = useTheme()
  const draw = useChartEntrance(entranceKey)
  const activeRef = useRef<Label>(undefined)

  const pick = (label: Label) => {
    if (bars.some((bar) => bar.label === label)) onPick(String(label))
  }
  const onKeyDown = (event: KeyboardEvent) => {
    if ((event.key !== 'Enter' && event.key !== ' ') || activeRef.current === undefined) return
    event.preventDefault()
    // Otherwise the chart itself would hide its tooltip.
    event.stopPropagation()
    pick(activeRef.current)
  }
  const data = bars.map((bar) => ({
    ...bar,
    color: bar.label === current ? gainColor(theme) : mutedTextColor(theme),
    strength: bar.label === selected ? 1 : bar.label === current ? 0.9 : 0.5,
  }))
  return (
    <div className="dividend-chart" onKeyDownCapture={onKeyDown}>
      <ChartFrame height="standard" a11y="default" name={text.title}>
        <BarChart data={data} margin={chartMarginFor('standard')}>
          <ChartGrid />
          <ChartXAxis dataKey="label" name={text.period} />
          <ChartYAxis kind="currency" />
          <ChartTooltip formatter={(amount) => formatCurrency(Number(amount), language)} />
          <ChartLegend />
          {average !== undefined && (
            <ReferenceLine y={average} stroke={cursorStroke(theme)} strokeDasharray="4 4" />
          )}
          <Bar
            dataKey="amount"
            name={text.dividends}
            maxBarSize={96}
            radius={[4, 4, 0, 0]}
            fill={mutedTextColor(theme)}
            // The whole column can be pressed: a low bar is hard to hit.
            background={{ fill: 'transparent' }}
            onClick={({ payload }: { payload?: DividendBar }) => pick(payload?.label)}
            isAnimationActive={draw.active}
            {...draw.timing}
            shape={(bar: object) => {
              const { color, strength } = (bar as { payload: (typeof data)[number] }).payload
              return <Rectangle {...bar} fill={color} fillOpacity={strength} />
            }}
          />
          <ActiveLabel labelRef={activeRef} />
        </BarChart>
      </ChartFrame>
      <p className="sr-only">{text.chartHelp}</p>
    </div>
  )
})
