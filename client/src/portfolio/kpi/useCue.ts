import { usePrefersReducedMotion } from '../../lib/reducedMotion'
import { useChangeDirection } from '../../ui/metricCard/useValuePulse'

/** Marks a figure that moved by a dollar or more; cents never do. */
export function useCue(amount: number) {
  const direction = useChangeDirection(Math.round(amount), usePrefersReducedMotion() ? 700 : 260)
  return {
    isPulsing: direction !== null,
    className: direction === null ? '' : ` value-cue--${direction > 0 ? 'up' : 'down'}`,
  }
}
