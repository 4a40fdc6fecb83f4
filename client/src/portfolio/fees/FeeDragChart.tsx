import { memo } from 'react'
import { Line, LineChart } from 'recharts'
import type { FeeDragYear } from '../../engines/fundFees'
import { formatCurrency } from '../../lib/format'
import { useColorblindCues } from '../../state/colorCues/ColorblindCuesProvider'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { useTheme } from '../../state/theme/ThemeProvider'
import { ChartGrid, ChartXAxis, ChartYAxis, chartMarginFor } from '../../ui/chart/axes'
import { ChartFrame } from '../../ui/chart/ChartFrame'
import { ChartLegend } from '../../ui/chart/ChartLegend'
import { ChartTooltip } from '../../ui/chart/ChartTooltip'
import { dashFor } from '../../ui/chart/cues'
import { lossColor } from '../../ui/chart/theme'
import { useActiveDotStyle, useChartEntrance } from '../../ui/chart/useChartEntrance'
import { FeeChartTooltip } from './FeeChartTooltip'
import { TEXTS } from './texts'

const GROSS_COLOR = 'var(--accent-blue)'

/** What the portfolio may grow to, with and without its fees. */
export const FeeDragChart = memo(function FeeDragChart({ series }: { series: readonly FeeDragYear[] }) {
  const { language } = useLanguage()
  const text = useTexts(TEXTS)
  const { theme } = useTheme()
  const { colorblindCues } = useColorblindCues()
  const draw = useChartEntrance(series.length)
  const activeDot = useActiveDotStyle()
  const netColor = lossColor(theme)
  return (
    <ChartFrame height="standard" a11y="default" name={text.title}>
      <LineChart data={[...series]} margin={chartMarginFor('standard')}>
        <ChartGrid />
        <ChartXAxis dataKey="year" name={text.year} interval="equidistantPreserveStart" />
        <ChartYAxis kind="currency" />
        <ChartTooltip
          formatter={(amount) => formatCurrency(Number(amount), language)}
          content={<FeeChartTooltip language={language} grossColor={GROSS_COLOR} netColor={netColor} />}
        />
        <ChartLegend />
        {[
          { key: 'gross', name: text.beforeFees, color: GROSS_COLOR },
          { key: 'net', name: text.afterFees, color: netColor },
        ].map(({ key, name, color }, index) => (
          <Line
            key={key}
            dataKey={key}
            name={name}
            stroke={color}
            strokeWidth={2}
            strokeDasharray={dashFor(index, colorblindCues)}
            dot={false}
            activeDot={activeDot}
            isAnimationActive={draw.active}
            {...draw.timing}
          />
        ))}
      </LineChart>
    </ChartFrame>
  )
})
