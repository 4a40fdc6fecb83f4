import { type ComponentType, memo, useDeferredValue } from 'react'
import { LazySection } from '../../../blocks/errorBoundary/LazySection'
import { onDemand } from '../../../lib/onDemand'

/** As high as a chart of the usual size with its legend. */
const PLACE_PX = 340

/**
 * A chart that is drawn after the figures. The chart library is loaded first; after that, each change is drawn when
 * typing leaves time for it.
 */
export function plotOnDemand<P extends object>(load: () => Promise<ComponentType<P>>): ComponentType<P> {
  const Plot: ComponentType<P> = memo(onDemand(load)) as unknown as ComponentType<P>
  return function PlotOnDemand(props) {
    const drawn = useDeferredValue(props)
    return (
      <LazySection heightPx={PLACE_PX}>
        <Plot {...drawn} />
      </LazySection>
    )
  }
}
