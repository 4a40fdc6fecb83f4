import { type ReactNode, Suspense } from 'react'
import { ErrorBoundary } from './ErrorBoundary'

/** Keeps room for a part of the page whose code is still loading. If that fails, the rest of the page still works. */
export const LazySection = ({ heightPx, children }: { heightPx: number; children: ReactNode }) => (
  <ErrorBoundary variant="section">
    <Suspense fallback={<div className="skeleton" style={{ height: heightPx }} />}>{children}</Suspense>
  </ErrorBoundary>
)
