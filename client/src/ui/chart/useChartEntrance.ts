import { useEffect, useState } from 'react'
import { isDocumentVisible, prefersReducedMotion } from '../../lib/reducedMotion'
import { useTheme } from '../../state/theme/ThemeProvider'
import { chartSurfaceColors } from './theme'

const TIMING = { animationDuration: 250, animationEasing: 'ease-out' } as const
const SETTLED_AFTER_MS = TIMING.animationDuration + 50

export const shouldAnimateCharts = () =>
  typeof document === 'undefined' || (!prefersReducedMotion() && isDocumentVisible())

const NEVER = Symbol('not drawn yet')

/** Whether a chart is animated: only when it is first drawn and when the key changes, not with every new value. */
export function useChartEntrance(key: unknown) {
  const [settled, setSettled] = useState<unknown>(NEVER)
  useEffect(() => {
    const timer = setTimeout(() => setSettled(() => key), SETTLED_AFTER_MS)
    return () => clearTimeout(timer)
  }, [key])
  return { active: !Object.is(key, settled) && shouldAnimateCharts(), timing: TIMING }
}

export type ChartEntrance = ReturnType<typeof useChartEntrance>

/** Makes the dot under the pointer stand out from its line. */
export const useActiveDotStyle = () => ({
  r: 4.5,
  strokeWidth: 2,
  stroke: chartSurfaceColors(useTheme().theme).bg,
})
