import { type ComponentProps, memo, useDeferredValue } from 'react'
import { LazySection } from '../../../blocks/errorBoundary/LazySection'
import { onDemand } from '../../../lib/onDemand'
import type { BalanceFanPlot } from './BalanceFanPlot'

/** As high as the drawing. */
const PLACE_PX = 360

const Plot = memo(onDemand(async () => (await import('./BalanceFanPlot')).BalanceFanPlot))

/** How far the balances of a simulation spread, age by age. The library that draws comes after the figures. */
export function BalanceFan(props: ComponentProps<typeof BalanceFanPlot>) {
  const drawn = useDeferredValue(props)
  return (
    <LazySection heightPx={PLACE_PX}>
      <Plot {...drawn} />
    </LazySection>
  )
}
