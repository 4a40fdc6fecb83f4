import { Bar, ComposedChart, Line } from 'recharts'
import { formatCurrency } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTheme } from '../../state/theme/ThemeProvider'
import { ChartGrid, ChartXAxis, ChartYAxis, chartMarginFor } from '../../ui/chart/axes'
import { ChartFrame } from '../../ui/chart/ChartFrame'
import { ChartLegend } from '../../ui/chart/ChartLegend'
import { ChartTooltip } from '../../ui/chart/ChartTooltip'
import { accentPurple, gainColor, highlightAmber, twoSeriesColors } from '../../ui/chart/theme'
import { useActiveDotStyle, useChartEntrance } from '../../ui/chart/useChartEntrance'
import { useSeriesToggle } from '../../ui/chart/useSeriesToggle'
import type { leaseYears, loanYears } from './figures'
import { RESULT_TEXTS } from './resultTexts'

interface CarPlotProps {
  isLease: boolean
  years: ReturnType<typeof loanYears> | ReturnType<typeof leaseYears>
}

/** Bars for what each year repays, lines for what adds up over the years. */
export function CarPlot({ isLease, years }: CarPlotProps) {
  const { language } = useLanguage()
  const text = RESULT_TEXTS[language]
  const { theme } = useTheme()
  const toggle = useSeriesToggle()
  const draw = useChartEntrance(isLease)
  const activeDot = useActiveDotStyle()
  const [first, second] = twoSeriesColors(theme)
  const series = (key: string) => ({
    dataKey: key,
    isAnimationActive: draw.active,
    ...draw.timing,
    ...toggle.seriesProps(key),
  })
  const line = (key: string) => ({ ...series(key), type: 'monotone' as const, dot: false, activeDot })
  return (
    <ChartFrame height="standard" a11y="default" name={isLease ? text.leaseChartName : text.loanChartName}>
      <ComposedChart data={[...years]} margin={chartMarginFor('standard')}>
        <ChartGrid />
        <ChartXAxis
          dataKey="year"
          period="yearIndex"
          scale="band"
          minTickGap={12}
          interval="equidistantPreserveStart"
        />
        <ChartYAxis kind="currency" />
        <ChartTooltip
          hideZeroRows
          formatter={(value) => formatCurrency(Number(value), language)}
          labelFormatter={(year) => `${text.year} ${Number(year)}`}
        />
        <ChartLegend toggle={toggle} />
        {!isLease && (
          <Bar
            {...series('principal')}
            stackId="breakdown"
            name={text.principalSeries}
            fill={first}
            fillOpacity={0.28}
          />
        )}
        {!isLease && (
          <Bar
            {...series('interest')}
            stackId="breakdown"
            name={text.interestSeries}
            fill={second}
            fillOpacity={0.25}
            radius={[4, 4, 0, 0]}
          />
        )}
        {!isLease && (
          <Line
            {...line('balance')}
            name={text.balanceSeries}
            stroke={highlightAmber(theme)}
            strokeWidth={2.5}
            strokeDasharray="6 3"
          />
        )}
        <Line {...line('resale')} name={text.resaleSeries} stroke={gainColor(theme)} strokeWidth={2.5} />
        {isLease && (
          <Line
            {...line('cumulLease')}
            name={text.leaseSeries}
            stroke={accentPurple(theme)}
            strokeWidth={2}
            strokeDasharray="4 3"
          />
        )}
      </ComposedChart>
    </ChartFrame>
  )
}
