import type { ComponentProps } from 'react'
import { LateBlock } from '../../../blocks/errorBoundary/LateBlock'
import { onDemand } from '../../../lib/onDemand'
import type { GrowthChart } from './GrowthChart'

/** As high as a chart of the usual size with its legend. */
export const CHART_PLACE_PX = 340

const Chart = onDemand(async () => (await import('./GrowthChart')).GrowthChart)

/** The figures are there first: the library that draws comes after them. */
export const LazyGrowthChart = (props: ComponentProps<typeof GrowthChart>) => (
  <LateBlock heightPx={CHART_PLACE_PX}>
    <Chart {...props} />
  </LateBlock>
)
