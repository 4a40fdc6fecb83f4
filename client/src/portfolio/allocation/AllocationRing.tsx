import { memo, useDeferredValue } from 'react'
import { PieChart, type TooltipContentProps } from 'recharts'
import { formatCurrency } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { ChartFrame } from '../../ui/chart/ChartFrame'
import { ChartTooltip } from '../../ui/chart/ChartTooltip'
import { DonutRing } from '../../ui/chart/DonutRing'
import { ChartTooltipCard } from '../../ui/chart/TooltipCard'
import { useChartEntrance } from '../../ui/chart/useChartEntrance'
import { TEXTS } from './texts'
import type { Slice } from './useSlices'

const HEIGHT = 'clamp(240px, 45vw, 280px)'

interface SliceTooltipProps extends Partial<Pick<TooltipContentProps, 'active' | 'payload'>> {
  format: (value: number) => string
}

/** For a slice whose name or amount is too long for the middle of the ring. */
function SliceTooltip({ active, payload, format }: SliceTooltipProps) {
  const slice = payload?.[0]?.payload as Slice | undefined
  if (!active || !slice) return null
  const { category, label, value, color } = slice
  return <ChartTooltipCard rows={[{ key: category, name: label, value: format(value), color }]} />
}

interface AllocationRingProps {
  name: string
  slices: readonly Slice[]
  /** The chosen view; a change of it draws the ring anew. */
  view: string
}

const Ring = memo(function Ring({ name, slices, view }: AllocationRingProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const draw = useChartEntrance(view)
  const money = (value: number) => formatCurrency(value, language, { decimals: 2 })
  return (
    <ChartFrame
      height={HEIGHT}
      a11y="default"
      name={name}
      figures={{
        columns: [text.category, text.value, text.share],
        rows: slices.map((slice) => [slice.name, money(slice.value), slice.share]),
      }}
    >
      <PieChart>
        <DonutRing data={slices} size="large" format={money} draw={draw} />
        <ChartTooltip content={<SliceTooltip format={money} />} />
      </PieChart>
    </ChartFrame>
  )
})

/** Drawn after the words beside it, so that they never wait for it when a price or the tab changes. */
export function AllocationRing(props: AllocationRingProps) {
  const drawn = useDeferredValue(props)
  return <Ring {...drawn} />
}
