import { type ReactNode, Suspense } from 'react'
import { ErrorBoundary } from './ErrorBoundary'

/** Room for something whose code is still on its way. Should it fail, the rest of the page goes on. */
export const LazySection = ({ heightPx, children }: { heightPx: number; children: ReactNode }) => (
  <ErrorBoundary variant="section">
    <Suspense fallback={<div className="skeleton" style={{ height: heightPx }} />}>{children}</Suspense>
  </ErrorBoundary>
)
