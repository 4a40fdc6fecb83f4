import { type ComponentProps, memo, useDeferredValue } from 'react'
import { LateBlock } from '../../../blocks/errorBoundary/LateBlock'
import { onDemand } from '../../../lib/onDemand'
import type { GrowthChart } from './GrowthChart'

/** As high as a chart of the usual size with its legend. */
export const CHART_PLACE_PX = 340

const Chart = memo(onDemand(async () => (await import('./GrowthChart')).GrowthChart))

/** The figures are there first: the library that draws comes after them, and so does each drawing while somebody types. */
export function LazyGrowthChart(props: ComponentProps<typeof GrowthChart>) {
  const drawn = useDeferredValue(props)
  return (
    <LateBlock heightPx={CHART_PLACE_PX}>
      <Chart {...drawn} />
    </LateBlock>
  )
}
