import { memo, useDeferredValue } from 'react'
import { PieChart } from 'recharts'
import { ChartFrame } from '../../../ui/chart/ChartFrame'
import { ChartLegend } from '../../../ui/chart/ChartLegend'
import { ChartDatumTooltip, ChartTooltip } from '../../../ui/chart/ChartTooltip'
import { DonutRing } from '../../../ui/chart/DonutRing'
import { useChartEntrance } from '../../../ui/chart/useChartEntrance'

interface BreakdownPieProps {
  name: string
  data: readonly { name: string; value: number; color: string }[]
  format: (value: number) => string
}

const Pie = memo(function Pie({ name, data, format }: BreakdownPieProps) {
  const draw = useChartEntrance(name)
  return (
    <ChartFrame height="compact" a11y="default" name={name}>
      <PieChart>
        <DonutRing data={data} size="compact" format={format} draw={draw} />
        <ChartTooltip content={<ChartDatumTooltip format={format} />} />
        <ChartLegend slices />
      </PieChart>
    </ChartFrame>
  )
})

/** Drawn when typing leaves time for it, the first time too. */
export function BreakdownPie({ heightPx, ...props }: BreakdownPieProps & { heightPx: number }) {
  const drawn = useDeferredValue<BreakdownPieProps | null>(props, null)
  return drawn ? <Pie {...drawn} /> : <div className="skeleton" style={{ height: heightPx }} />
}
