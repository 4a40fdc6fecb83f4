import { Bar, BarChart, PieChart, XAxis, YAxis } from 'recharts'
import { formatCurrency } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTheme } from '../../state/theme/ThemeProvider'
import { ChartFrame } from '../../ui/chart/ChartFrame'
import { ChartDatumTooltip, ChartTooltip } from '../../ui/chart/ChartTooltip'
import { DonutRing } from '../../ui/chart/DonutRing'
import { yAxisProps } from '../../ui/chart/theme'
import { useChartEntrance } from '../../ui/chart/useChartEntrance'
import type { NetWorthPart } from './sides'

const ROW_PX = 30
/** Beside a bar there is room for two short lines. The list below shows every name in full. */
const NAME_LENGTH = 16
const shortName = (name: string) =>
  name.length > NAME_LENGTH ? `${name.slice(0, NAME_LENGTH - 1).trimEnd()}…` : name

interface BreakdownPlotProps {
  name: string
  parts: readonly NetWorthPart[]
  isPie: boolean
}

/** The drawing itself, as a ring or as horizontal bars. The figures stand beside it. */
export function BreakdownPlot({ name, parts, isPie }: BreakdownPlotProps) {
  const { language } = useLanguage()
  const { theme } = useTheme()
  const draw = useChartEntrance(isPie)
  const money = (amount: number) => formatCurrency(amount, language)
  if (isPie) {
    return (
      <ChartFrame height="compact" a11y="namedImage" name={name}>
        <PieChart>
          <DonutRing data={parts} size="compact" format={money} draw={draw} />
          <ChartTooltip content={<ChartDatumTooltip format={money} />} />
        </PieChart>
      </ChartFrame>
    )
  }
  return (
    <ChartFrame height={Math.max(180, parts.length * ROW_PX)} a11y="namedImage" name={name}>
      <BarChart
        data={parts.map((part) => ({ ...part, fill: part.color }))}
        layout="vertical"
        margin={{ top: 0, right: 8, bottom: 0, left: 0 }}
      >
        <XAxis type="number" hide />
        <YAxis
          type="category"
          dataKey="name"
          width={100}
          interval={0}
          tickFormatter={shortName}
          {...yAxisProps(theme)}
        />
        <ChartTooltip rows content={<ChartDatumTooltip format={money} />} />
        <Bar dataKey="value" radius={[0, 4, 4, 0]} isAnimationActive={draw.active} {...draw.timing} />
      </BarChart>
    </ChartFrame>
  )
}
