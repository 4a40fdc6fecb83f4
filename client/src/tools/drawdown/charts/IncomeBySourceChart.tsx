import { type ComponentProps, memo, useDeferredValue } from 'react'
import { LazySection } from '../../../blocks/errorBoundary/LazySection'
import { onDemand } from '../../../lib/onDemand'
import type { IncomePlot } from './IncomePlot'

/** As high as the drawing with its legend. */
const PLACE_PX = 420

const Plot = memo(onDemand(async () => (await import('./IncomePlot')).IncomePlot))

/** Where each year's income comes from, before tax, and what is left of it to spend. */
export function IncomeBySourceChart(props: ComponentProps<typeof IncomePlot>) {
  const drawn = useDeferredValue(props)
  return (
    <LazySection heightPx={PLACE_PX}>
      <Plot {...drawn} />
    </LazySection>
  )
}
