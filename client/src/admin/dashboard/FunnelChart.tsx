import { Bar, BarChart, usePlotArea } from 'recharts'
import type { FunnelWire } from '../../data/wire/admin/analytics'
import { formatNumber } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTheme } from '../../state/theme/ThemeProvider'
import { ChartGrid, ChartXAxis, ChartYAxis } from '../../ui/chart/axes'
import { ChartFrame } from '../../ui/chart/ChartFrame'
import { ChartDatumTooltip, ChartTooltip } from '../../ui/chart/ChartTooltip'
import { CHART_ANIMATION, CHART_HEIGHTS, CHART_MARGINS, chartPalette } from '../../ui/chart/theme'
import { shouldAnimateCharts } from '../../ui/chart/useChartEntrance'
import { shorten } from './labels'
import { NameTick } from './NameTick'

const NAME_LENGTH = 25
const NAME_GAP_PX = 4

interface StepNameProps {
  x?: number
  y?: number
  payload?: { value: string }
  visibleTicksCount?: number
}

/** The name of a step, wrapped to the width of its bar. */
function StepName({ x, y, payload, visibleTicksCount = 1 }: StepNameProps) {
  const plot = usePlotArea()
  if (!plot) return null
  return (
    <NameTick
      name={shorten(payload?.value ?? '', NAME_LENGTH)}
      x={x}
      y={y}
      width={plot.width / visibleTicksCount - NAME_GAP_PX}
      textAnchor="middle"
      verticalAnchor="start"
    />
  )
}

/** How many people get as far as each step. */
export function FunnelChart({ insight }: { insight: FunnelWire }) {
  const { language } = useLanguage()
  const { theme } = useTheme()
  const palette = chartPalette(theme)
  const count = (value: number) => formatNumber(value, language)
  const steps = insight.data
    .toSorted((a, b) => a.order - b.order)
    .map(({ name, count: value }, place) => {
      const color = palette[place % palette.length]
      return { name, value, color, fill: color }
    })
  return (
    <ChartFrame height={CHART_HEIGHTS.admin} a11y="default" name={insight.name}>
      <BarChart data={steps} margin={CHART_MARGINS.default}>
        <ChartGrid />
        <ChartXAxis dataKey="name" interval={0} tick={<StepName />} />
        <ChartYAxis kind="plain" width="auto" format={count} allowDecimals={false} />
        <ChartTooltip content={<ChartDatumTooltip format={count} />} />
        <Bar
          dataKey="value"
          name={insight.name}
          radius={[6, 6, 0, 0]}
          isAnimationActive={shouldAnimateCharts()}
          animationDuration={CHART_ANIMATION.barDuration}
        />
      </BarChart>
    </ChartFrame>
  )
}
