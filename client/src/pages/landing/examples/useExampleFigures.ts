import { useEffect, useState } from 'react'
import type { ExampleFigures } from './figures'
import { MORTGAGE_PAYMENT } from './mortgage'

/**
 * The first figure is there at once. The others are loaded when they are about to be shown: until then `attempt` is 0.
 */
export function useExampleFigures(attempt: number): Partial<ExampleFigures> {
  const [figures, setFigures] = useState<Partial<ExampleFigures>>({ mortgage: MORTGAGE_PAYMENT })
  const isComplete = figures.payroll !== undefined
  useEffect(() => {
    if (attempt === 0 || isComplete) return
    import('./figures').then(
      (loaded) => setFigures(loaded.EXAMPLE_FIGURES),
      // If it fails, the next example tries again.
      () => {},
    )
  }, [attempt, isComplete])
  return figures
}
