import { Area, AreaChart, Bar, BarChart, ReferenceLine } from 'recharts'
import { formatCurrency } from '../../../lib/format'
import { useColorblindCues } from '../../../state/colorCues/ColorblindCuesProvider'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { useTheme } from '../../../state/theme/ThemeProvider'
import { ChartGrid, ChartXAxis, ChartYAxis, chartMarginFor } from '../../../ui/chart/axes'
import { ChartFrame } from '../../../ui/chart/ChartFrame'
import { ChartLegend } from '../../../ui/chart/ChartLegend'
import { ChartTooltip } from '../../../ui/chart/ChartTooltip'
import { dashFor } from '../../../ui/chart/cues'
import { warningColor } from '../../../ui/chart/theme'
import { useActiveDotStyle, useChartEntrance } from '../../../ui/chart/useChartEntrance'
import { useSeriesToggle } from '../../../ui/chart/useSeriesToggle'

export interface GrowthSeries {
  key: string
  name: string
  color: string
  strokeWidth?: number
}

interface GrowthChartProps {
  /** Bars stand on each other, areas lie behind each other. */
  kind: 'bars' | 'areas'
  data: readonly object[]
  /** Years or months: what the rows are counted in, under `step`. */
  period: 'years' | 'months'
  step: string
  series: readonly GrowthSeries[]
  /** Says what the chart shows. */
  name: string
  heading: (step: number) => string
  /** A line to be reached, in dollars. */
  target?: number
  minTickGap?: number
}

const TOP_RADIUS: [number, number, number, number] = [4, 4, 0, 0]

/** How an amount grows over time, and what it is made of. */
export function GrowthChart(props: GrowthChartProps) {
  const { kind, data, period, step, series, name, heading, target, minTickGap } = props
  const { language } = useLanguage()
  const { theme } = useTheme()
  const { colorblindCues } = useColorblindCues()
  const toggle = useSeriesToggle()
  const draw = useChartEntrance(kind)
  const activeDot = useActiveDotStyle()
  const Chart = kind === 'bars' ? BarChart : AreaChart
  return (
    <ChartFrame height="standard" a11y="default" name={name}>
      <Chart data={[...data]} margin={chartMarginFor('standard')}>
        <ChartGrid />
        <ChartXAxis
          dataKey={step}
          period={period}
          minTickGap={minTickGap}
          interval="equidistantPreserveStart"
        />
        <ChartYAxis kind="currency" />
        <ChartTooltip
          formatter={(value) => formatCurrency(Number(value), language)}
          labelFormatter={(label) => heading(Number(label))}
        />
        <ChartLegend toggle={toggle} />
        {target !== undefined && (
          <ReferenceLine
            y={target}
            stroke={warningColor(theme)}
            strokeDasharray="4 3"
            ifOverflow="extendDomain"
          />
        )}
        {series.map(({ key, name: label, color, strokeWidth = 2 }, index) =>
          kind === 'bars' ? (
            <Bar
              key={key}
              dataKey={key}
              name={label}
              stackId="whole"
              fill={color}
              radius={index === series.length - 1 ? TOP_RADIUS : 0}
              isAnimationActive={draw.active}
              {...draw.timing}
              {...toggle.seriesProps(key)}
            />
          ) : (
            <Area
              key={key}
              type="monotone"
              dataKey={key}
              name={label}
              stroke={color}
              strokeWidth={strokeWidth}
              strokeDasharray={dashFor(index, colorblindCues)}
              fill={color}
              fillOpacity={0.12}
              dot={false}
              activeDot={activeDot}
              isAnimationActive={draw.active}
              {...draw.timing}
              {...toggle.seriesProps(key)}
            />
          ),
        )}
      </Chart>
    </ChartFrame>
  )
}
