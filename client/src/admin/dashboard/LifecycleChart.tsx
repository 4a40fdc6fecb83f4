import { Bar, BarChart } from 'recharts'
import type { LifecycleWire } from '../../data/wire/admin/analytics'
import type { ThemeKey } from '../../data/themes'
import { formatNumber } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTheme } from '../../state/theme/ThemeProvider'
import { ChartGrid, ChartXAxis, ChartYAxis } from '../../ui/chart/axes'
import { ChartFrame } from '../../ui/chart/ChartFrame'
import { ChartLegend } from '../../ui/chart/ChartLegend'
import { ChartTooltip } from '../../ui/chart/ChartTooltip'
import {
  CHART_ANIMATION,
  CHART_HEIGHTS,
  CHART_MARGINS,
  chartPalette,
  gainColor,
  lossColor,
  mutedTextColor,
  twoSeriesColors,
} from '../../ui/chart/theme'
import { shouldAnimateCharts } from '../../ui/chart/useChartEntrance'
import { shortDateLabel } from './labels'

function colorOf(key: string, theme: ThemeKey) {
  const [first, resurrecting] = twoSeriesColors(theme)
  const others = [gainColor(theme), resurrecting, lossColor(theme)]
  const colors: Record<string, string | undefined> = {
    new: gainColor(theme),
    // In one theme, gains have the same colour as the first series, so another one is chosen.
    returning: [first, ...chartPalette(theme)].find((color) => !others.includes(color)),
    resurrecting,
    dormant: lossColor(theme),
  }
  return (Object.hasOwn(colors, key) && colors[key]) || mutedTextColor(theme)
}

/** Who is new, who has come back and, below zero, who has stayed away. */
export function LifecycleChart({ insight: { name, keys, data } }: { insight: LifecycleWire }) {
  const { language } = useLanguage()
  const { theme } = useTheme()
  const count = (value: number) => formatNumber(value, language)
  // A week without a date has its bar too.
  const weeks = data.map((week) => ({ ...week, date: week.date ?? '' }))
  return (
    <ChartFrame height={CHART_HEIGHTS.admin} a11y="default" name={name}>
      <BarChart data={weeks} stackOffset="sign" margin={{ ...CHART_MARGINS.default, bottom: 0 }}>
        <ChartGrid />
        <ChartXAxis dataKey="date" format={shortDateLabel} interval="equidistantPreserveStart" />
        <ChartYAxis kind="plain" width="auto" format={count} allowDecimals={false} />
        <ChartTooltip
          formatter={(value) => count(Number(value))}
          labelFormatter={(date) => shortDateLabel(date as string | undefined)}
        />
        <ChartLegend />
        {keys.map((key) => (
          <Bar
            key={key}
            dataKey={key}
            name={key}
            stackId="people"
            fill={colorOf(key, theme)}
            isAnimationActive={shouldAnimateCharts()}
            animationDuration={CHART_ANIMATION.barDuration}
          />
        ))}
      </BarChart>
    </ChartFrame>
  )
}
