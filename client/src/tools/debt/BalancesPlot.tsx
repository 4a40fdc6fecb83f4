import { Line, LineChart } from 'recharts'
import { formatCurrency } from '../../lib/format'
import { useColorblindCues } from '../../state/colorCues/ColorblindCuesProvider'
import { useLanguage } from '../../state/language/LanguageProvider'
import { ChartGrid, ChartXAxis, ChartYAxis, chartMarginFor } from '../../ui/chart/axes'
import { ChartFrame } from '../../ui/chart/ChartFrame'
import { ChartLegend } from '../../ui/chart/ChartLegend'
import { ChartTooltip } from '../../ui/chart/ChartTooltip'
import { dashFor } from '../../ui/chart/cues'
import { useActiveDotStyle, useChartEntrance } from '../../ui/chart/useChartEntrance'
import { useSeriesToggle } from '../../ui/chart/useSeriesToggle'
import { type DebtPayoff, lineOf } from './calculation'
import { TEXTS } from './texts'
import { placeDecimals, timeText, timeTicks, timeUnitFor } from './timeAxis'

interface BalancesPlotProps {
  payoff: DebtPayoff
  /** One colour for each debt, in the order of the payoff. */
  colors: readonly string[]
}

/** The drawing itself; the screen loads it when there is something to draw. */
export function BalancesPlot({ payoff: { order, points }, colors }: BalancesPlotProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { colorblindCues } = useColorblindCues()
  const toggle = useSeriesToggle()
  const draw = useChartEntrance('balances')
  const activeDot = useActiveDotStyle()
  const end = points.at(-1)?.t ?? 0
  const unit = timeUnitFor(end)
  const decimals = placeDecimals(
    points.map(({ t }) => t),
    unit,
  )
  return (
    <ChartFrame height="standard" a11y="default" name={text.balancesName}>
      <LineChart data={points} margin={chartMarginFor('withEndLabel')}>
        <ChartGrid />
        <ChartXAxis
          dataKey="t"
          name={text.time}
          type="number"
          domain={[0, end]}
          ticks={timeTicks(end, unit)}
          interval="preserveStartEnd"
          format={(months) => text[`${unit}Tick`](timeText(Number(months), unit, language))}
        />
        <ChartYAxis kind="currency" />
        <ChartTooltip
          formatter={(owed) => formatCurrency(Number(owed), language)}
          labelFormatter={(months) =>
            text[`${unit}Place`](timeText(Number(months), unit, language, decimals))
          }
        />
        <ChartLegend toggle={toggle} />
        {order.map(({ id, name }, index) => (
          <Line
            key={id}
            dataKey={lineOf(id)}
            name={name}
            type="monotone"
            stroke={colors[index]}
            strokeWidth={2}
            strokeDasharray={dashFor(index, colorblindCues)}
            dot={false}
            activeDot={activeDot}
            isAnimationActive={draw.active}
            {...draw.timing}
            {...toggle.seriesProps(lineOf(id))}
          />
        ))}
      </LineChart>
    </ChartFrame>
  )
}
