import { PieChart } from 'recharts'
import { formatCurrency } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { ChartFrame } from '../../ui/chart/ChartFrame'
import { ChartLegend } from '../../ui/chart/ChartLegend'
import { ChartDatumTooltip, ChartTooltip } from '../../ui/chart/ChartTooltip'
import { DonutRing } from '../../ui/chart/DonutRing'
import { useChartEntrance } from '../../ui/chart/useChartEntrance'

interface SplitPlotProps {
  name: string
  parts: readonly { label: string; value: number; color: string }[]
}

export function SplitPlot({ name, parts }: SplitPlotProps) {
  const { language } = useLanguage()
  const draw = useChartEntrance('split')
  const money = (amount: number) => formatCurrency(amount, language)
  const slices = parts.map(({ label, value, color }) => ({ name: label, value, color }))
  return (
    <ChartFrame height="standard" a11y="default" name={name}>
      <PieChart>
        <DonutRing data={slices} size="compact" format={money} draw={draw} />
        <ChartTooltip content={<ChartDatumTooltip format={money} />} />
        <ChartLegend slices />
      </PieChart>
    </ChartFrame>
  )
}
