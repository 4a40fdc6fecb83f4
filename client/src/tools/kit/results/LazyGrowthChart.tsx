import { type ComponentProps, lazy, Suspense } from 'react'
import type { GrowthChart } from './GrowthChart'
import './results.css'

const Chart = lazy(async () => ({ default: (await import('./GrowthChart')).GrowthChart }))

/** The figures are there first: the library that draws comes after them. */
export const LazyGrowthChart = (props: ComponentProps<typeof GrowthChart>) => (
  <Suspense fallback={<div className="skeleton chart-place" />}>
    <Chart {...props} />
  </Suspense>
)
