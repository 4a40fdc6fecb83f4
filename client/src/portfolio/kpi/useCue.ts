import { usePrefersReducedMotion } from '../../lib/reducedMotion'
import { useChangeDirection } from '../../ui/metricCard/useValuePulse'

/** Marks a figure that has changed when it is rounded to dollars. */
export function useCue(amount: number) {
  const direction = useChangeDirection(Math.round(amount), usePrefersReducedMotion() ? 700 : 260)
  return {
    isPulsing: direction !== null,
    className: direction === null ? '' : ` value-cue--${direction > 0 ? 'up' : 'down'}`,
  }
}
