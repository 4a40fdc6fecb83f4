import { type ComponentType, memo, useDeferredValue } from 'react'
import { LazySection } from '../../../blocks/errorBoundary/LazySection'
import { onDemand } from '../../../lib/onDemand'

/** As high as a chart of the usual size with its legend. */
const PLACE_PX = 340

/**
 * A drawing that comes after the figures: first the library that draws is fetched, and later each change is drawn once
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
