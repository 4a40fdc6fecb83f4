import { Line, LineChart, ReferenceLine } from 'recharts'
import type { PurchasingPower } from '../../engines/inflation'
import { formatCurrency, formatNumber } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTheme } from '../../state/theme/ThemeProvider'
import { ChartGrid, ChartXAxis, ChartYAxis, chartMarginFor } from '../../ui/chart/axes'
import { ChartFrame } from '../../ui/chart/ChartFrame'
import { ChartTooltip } from '../../ui/chart/ChartTooltip'
import { mutedTextColor, twoSeriesColors } from '../../ui/chart/theme'
import { useActiveDotStyle, useChartEntrance } from '../../ui/chart/useChartEntrance'
import '../kit/layout/layout.css'
import { TEXTS } from './texts'

/** What one dollar still buys. */
export function PurchasingPowerChart({ series }: { series: readonly PurchasingPower[] }) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { theme } = useTheme()
  const draw = useChartEntrance('power')
  const activeDot = useActiveDotStyle()
  return (
    <>
      <p className="tool-note">{text.powerSince(series[0]?.year ?? 0)}</p>
      <ChartFrame height="standard" a11y="default" name={text.chartName}>
        <LineChart data={[...series]} margin={chartMarginFor('standard')}>
          <ChartGrid />
          <ChartXAxis dataKey="year" minTickGap={20} />
          <ChartYAxis kind="plain" format={(value) => formatCurrency(value, language, { decimals: 2 })} />
          <ChartTooltip formatter={(value) => formatNumber(Number(value), language, 3)} />
          <ReferenceLine y={1} stroke={mutedTextColor(theme)} strokeDasharray="3 3" />
          <Line
            type="monotone"
            dataKey="purchasingPower"
            name={text.power}
            stroke={twoSeriesColors(theme)[0]}
            strokeWidth={2}
            dot={false}
            activeDot={activeDot}
            isAnimationActive={draw.active}
            {...draw.timing}
          />
        </LineChart>
      </ChartFrame>
    </>
  )
}
