import type { KeyboardEvent } from 'react'
import { Area, AreaChart, Bar, BarChart, YAxis } from 'recharts'
import type { TrendSeriesWire, TrendsWire } from '../../data/wire/admin/analytics'
import { formatNumber } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTheme } from '../../state/theme/ThemeProvider'
import { ChartGrid, ChartXAxis, ChartYAxis } from '../../ui/chart/axes'
import { ChartFrame } from '../../ui/chart/ChartFrame'
import { ChartDatumTooltip, ChartTooltip } from '../../ui/chart/ChartTooltip'
import {
  CHART_ANIMATION,
  CHART_HEIGHTS,
  CHART_MARGINS,
  chartPalette,
  twoSeriesColors,
  yAxisProps,
} from '../../ui/chart/theme'
import { shouldAnimateCharts, useActiveDotStyle } from '../../ui/chart/useChartEntrance'
import { shortDateLabel, shorten } from './labels'
import { NameTick } from './NameTick'

const NAME_LENGTH = 20
/** Room for a name of two lines. */
const ROW_PX = 30
const NAMES_PX = 95
const NAME_GAP_PX = 8

const SeriesName = ({ x, y, payload }: { x?: number; y?: number; payload?: { value: string } }) => (
  <NameTick
    name={shorten(payload?.value ?? '', NAME_LENGTH)}
    x={x}
    y={y}
    width={NAMES_PX - NAME_GAP_PX}
    textAnchor="end"
    verticalAnchor="middle"
  />
)

/** One series over time; or the sums of several, to compare them. */
export function TrendsChart({ insight: { name, data } }: { insight: TrendsWire }) {
  const [first, ...others] = data
  return first && others.length === 0 ? (
    <SeriesArea name={name} series={first} />
  ) : (
    <SeriesBars name={name} series={data} />
  )
}

function SeriesArea({ name, series: { label, points } }: { name: string; series: TrendSeriesWire }) {
  const { language } = useLanguage()
  const { theme } = useTheme()
  const activeDot = useActiveDotStyle()
  const [color] = twoSeriesColors(theme)
  const count = (value: number) => formatNumber(value, language)
  return (
    <ChartFrame height={CHART_HEIGHTS.admin} a11y="default" name={name}>
      <AreaChart data={points} margin={CHART_MARGINS.default}>
        <ChartGrid />
        <ChartXAxis dataKey="date" format={shortDateLabel} interval="equidistantPreserveStart" />
        <ChartYAxis kind="plain" width="auto" format={count} allowDecimals={false} />
        <ChartTooltip
          formatter={(value) => count(Number(value))}
          labelFormatter={(date) => shortDateLabel(String(date as string))}
        />
        <Area
          type="monotone"
          dataKey="value"
          name={label}
          stroke={color}
          strokeWidth={2}
          fill={color}
          fillOpacity={0.15}
          activeDot={activeDot}
          isAnimationActive={shouldAnimateCharts()}
          animationDuration={CHART_ANIMATION.duration}
        />
      </AreaChart>
    </ChartFrame>
  )
}

/**
 * In a chart with horizontal bars, the chart library moves up with the right arrow, and ignores up and down. So the
 * keys are exchanged.
 */
const KEYS_OF_ROWS: Record<string, string | undefined> = {
  ArrowDown: 'ArrowLeft',
  ArrowRight: 'ArrowLeft',
  ArrowUp: 'ArrowRight',
  ArrowLeft: 'ArrowRight',
}

function turnKeys(event: KeyboardEvent) {
  const key = KEYS_OF_ROWS[event.key]
  if (!key || !event.isTrusted) return
  event.preventDefault()
  event.stopPropagation()
  event.target.dispatchEvent(new window.KeyboardEvent('keydown', { key, bubbles: true }))
}

function SeriesBars({ name, series }: { name: string; series: readonly TrendSeriesWire[] }) {
  const { language } = useLanguage()
  const { theme } = useTheme()
  const palette = chartPalette(theme)
  const count = (value: number) => formatNumber(value, language)
  const bars = series
    .map(({ label, count: value }, place) => {
      const color = palette[place % palette.length]
      return { name: label, value, color, fill: color }
    })
    .toSorted((a, b) => b.value - a.value)
  return (
    <div onKeyDownCapture={turnKeys}>
      <ChartFrame height={Math.max(CHART_HEIGHTS.admin, bars.length * ROW_PX)} a11y="default" name={name}>
        <BarChart data={bars} layout="vertical" margin={CHART_MARGINS.bar}>
          <ChartGrid vertical horizontal={false} />
          <ChartXAxis type="number" format={(value) => count(Number(value))} allowDecimals={false} />
          <YAxis
            type="category"
            dataKey="name"
            width={NAMES_PX}
            interval={0}
            {...yAxisProps(theme)}
            tick={<SeriesName />}
          />
          <ChartTooltip rows content={<ChartDatumTooltip format={count} />} />
          <Bar
            dataKey="value"
            name={name}
            radius={[0, 4, 4, 0]}
            isAnimationActive={shouldAnimateCharts()}
            animationDuration={CHART_ANIMATION.barDuration}
          />
        </BarChart>
      </ChartFrame>
    </div>
  )
}
