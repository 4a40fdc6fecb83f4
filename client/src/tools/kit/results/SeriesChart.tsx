import { type ComponentProps, memo, useDeferredValue } from 'react'
import { LazySection } from '../../../blocks/errorBoundary/LazySection'
import { onDemand } from '../../../lib/onDemand'
import type { SeriesPlot } from './SeriesPlot'

/** As high as a chart of the usual size with its legend. */
const PLACE_PX = 340

const Plot = memo(onDemand(async () => (await import('./SeriesPlot')).SeriesPlot))

/**
 * Amounts over years, months or ages. The figures are there first: the library that draws comes after them, and so
 * does each drawing while somebody types.
 */
export function SeriesChart(props: ComponentProps<typeof SeriesPlot>) {
  const drawn = useDeferredValue(props)
  return (
    <LazySection heightPx={PLACE_PX}>
      <Plot {...drawn} />
    </LazySection>
  )
}
