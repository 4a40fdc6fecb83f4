import { type ComponentProps, memo, useDeferredValue } from 'react'
import { LazySection } from '../../../blocks/errorBoundary/LazySection'
import { onDemand } from '../../../lib/onDemand'
import type { BalanceFanPlot } from './BalanceFanPlot'

/** The height of the drawing, kept free until it is loaded. */
const PLACE_PX = 360

const Plot = memo(onDemand(async () => (await import('./BalanceFanPlot')).BalanceFanPlot))

/** How widely the balances of a simulation spread, age by age. The chart library is loaded after the figures. */
export function BalanceFan(props: ComponentProps<typeof BalanceFanPlot>) {
  const drawn = useDeferredValue(props)
  return (
    <LazySection heightPx={PLACE_PX}>
      <Plot {...drawn} />
    </LazySection>
  )
}
