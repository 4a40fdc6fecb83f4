import { Area, Bar, ComposedChart, Line } from 'recharts'
import { formatCurrency } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTheme } from '../../state/theme/ThemeProvider'
import { ChartGrid, ChartXAxis, ChartYAxis, chartMarginFor } from '../../ui/chart/axes'
import { ChartFrame } from '../../ui/chart/ChartFrame'
import { ChartLegend } from '../../ui/chart/ChartLegend'
import { ChartTooltip } from '../../ui/chart/ChartTooltip'
import { accentPurple, gainColor, twoSeriesColors } from '../../ui/chart/theme'
import { useActiveDotStyle, useChartEntrance } from '../../ui/chart/useChartEntrance'
import type { SeriesToggle } from '../../ui/chart/useSeriesToggle'
import type { MortgageYear } from './calculation'
import { RESULT_TEXTS } from './resultTexts'

interface YearPlotProps {
  years: readonly MortgageYear[]
  /**
   * As areas, everything has one scale. As bars, the payments of a year have a scale of their own beside that of the
   * balance.
   */
  isAreas: boolean
  toggle: SeriesToggle
}

/** What is paid in each year, and what is still owed at its end. */
export function YearPlot({ years, isAreas, toggle }: YearPlotProps) {
  const { language } = useLanguage()
  const text = RESULT_TEXTS[language]
  const { theme } = useTheme()
  const draw = useChartEntrance(isAreas)
  const activeDot = useActiveDotStyle()
  const [first, second] = twoSeriesColors(theme)
  const hasRental = years.some(({ rentalCumulative }) => rentalCumulative > 0)
  const series = (key: keyof MortgageYear, name: string, yAxisId: 'left' | 'right') => ({
    dataKey: key,
    name,
    yAxisId: isAreas ? 'left' : yAxisId,
    isAnimationActive: draw.active,
    ...draw.timing,
    ...toggle.seriesProps(key),
  })
  const line = { type: 'monotone' as const, dot: false, activeDot }
  const paid = [
    { ...series('principal', text.principalPaid, 'left'), fill: first },
    { ...series('interest', text.interestPaid, 'left'), fill: second },
  ]
  return (
    <ChartFrame height="standard" a11y="default" name={text.byYearName}>
      <ComposedChart key={String(isAreas)} data={[...years]} margin={chartMarginFor('standard')}>
        <ChartGrid yAxisId="left" />
        <ChartXAxis dataKey="year" period="years" interval="equidistantPreserveStart" />
        <ChartYAxis kind="currency" yAxisId="left" />
        {!isAreas && <ChartYAxis kind="currency" yAxisId="right" orientation="right" />}
        <ChartTooltip
          formatter={(value) => formatCurrency(Number(value), language)}
          labelFormatter={(year) => `${text.year} ${Number(year)}`}
        />
        <ChartLegend toggle={toggle} />
        {paid.map((part) =>
          isAreas ? (
            <Area
              key={part.dataKey}
              {...part}
              type="monotone"
              stackId="paid"
              stroke={part.fill}
              fillOpacity={0.85}
              activeDot={activeDot}
            />
          ) : (
            <Bar key={part.dataKey} {...part} stackId="paid" fillOpacity={0.85} />
          ),
        )}
        <Line
          {...series('balance', text.balance, 'right')}
          {...line}
          stroke={accentPurple(theme)}
          strokeWidth={2.5}
        />
        {hasRental && (
          <Line
            {...series('rentalCumulative', text.rentalCumulative, 'right')}
            {...line}
            stroke={gainColor(theme)}
            strokeWidth={2}
            strokeDasharray="5 3"
          />
        )}
      </ComposedChart>
    </ChartFrame>
  )
}
