import { memo } from 'react'
import { Area, ComposedChart, Line, type TooltipPayload } from 'recharts'
import type { ProjectedYear } from '../../engines/portfolioProjection'
import { formatCurrency } from '../../lib/format'
import { useColorblindCues } from '../../state/colorCues/ColorblindCuesProvider'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTheme } from '../../state/theme/ThemeProvider'
import { ChartGrid, ChartXAxis, ChartYAxis, chartMarginFor } from '../../ui/chart/axes'
import { ChartFrame } from '../../ui/chart/ChartFrame'
import { ChartLegend } from '../../ui/chart/ChartLegend'
import { ChartTooltip } from '../../ui/chart/ChartTooltip'
import { accentPurple, chartSurfaceColors, twoSeriesColors, warningColor } from '../../ui/chart/theme'
import { useActiveDotStyle, useChartEntrance } from '../../ui/chart/useChartEntrance'
import { useSeriesToggle } from '../../ui/chart/useSeriesToggle'
import { TEXTS } from './texts'

/** Larger amounts have longer labels: from this many dollars on, the axis needs this many pixels. */
const AXIS_WIDTHS = [
  [100_000_000_000, 90],
  [1_000_000_000, 80],
  [100_000_000, 75],
  [10_000_000, 70],
  [1_000_000, 65],
] as const

function axisWidthFor(years: readonly ProjectedYear[]): number {
  const most = Math.max(...years.map(({ drip, benchmark }) => Math.max(drip, benchmark)))
  return AXIS_WIDTHS.find(([from]) => most >= from)?.[1] ?? 60
}

interface ProjectionChartProps {
  name: string
  years: readonly ProjectedYear[]
}

export const ProjectionChart = memo(function ProjectionChart({ name, years }: ProjectionChartProps) {
  const { t, language } = useLanguage('portfolio')
  const text = TEXTS[language]
  const { theme } = useTheme()
  const { colorblindCues } = useColorblindCues()
  const toggle = useSeriesToggle()
  const draw = useChartEntrance(years.length)
  const activeDot = useActiveDotStyle()
  const money = (value: number) => formatCurrency(value, language)

  const gainOf = (entries: TooltipPayload) => {
    const year = entries.find(({ dataKey }) => dataKey === 'drip')?.payload as ProjectedYear | undefined
    return year && year.invested > 0 && `+${money(year.drip - year.invested)} ${text.vsInvested}`
  }
  const seriesOf = (key: string) => ({
    dataKey: key,
    type: 'monotone' as const,
    dot: false,
    activeDot,
    isAnimationActive: draw.active,
    ...draw.timing,
    ...toggle.seriesProps(key),
  })
  const purple = accentPurple(theme)
  return (
    <ChartFrame height="tall" a11y="default" name={name}>
      <ComposedChart data={[...years]} margin={chartMarginFor('standard')}>
        <ChartGrid />
        <ChartXAxis dataKey="year" name={text.year} minTickGap={20} />
        <ChartYAxis kind="currency" width={axisWidthFor(years)} />
        <ChartTooltip formatter={(value) => money(Number(value))} footer={gainOf} />
        <ChartLegend toggle={toggle} />
        <Area
          {...seriesOf('drip')}
          name={t('proj.legend.drip')}
          stroke={purple}
          strokeWidth={3}
          fill={purple}
          fillOpacity={0.12}
        />
        <Line
          {...seriesOf('noDrip')}
          name={t('proj.legend.nodrip')}
          stroke={twoSeriesColors(theme)[0]}
          strokeWidth={2}
          strokeDasharray={colorblindCues ? '10 5' : undefined}
        />
        <Line
          {...seriesOf('benchmark')}
          name={t('proj.legend.benchmark')}
          stroke={warningColor(theme)}
          strokeWidth={1.5}
          strokeDasharray="8 4"
        />
        <Line
          {...seriesOf('invested')}
          name={t('proj.legend.invested')}
          stroke={chartSurfaceColors(theme).second}
          strokeWidth={1.5}
          strokeDasharray="4 4"
        />
      </ComposedChart>
    </ChartFrame>
  )
})
