export type Axis = 'horizontal' | 'vertical'

/** The direction of a movement once it is long enough; null while it is too short, or diagonal. */
export function swipeAxis(dx: number, dy: number, lockThresholdPx = 10, toleranceDegrees = 30): Axis | null {
  if (Math.hypot(dx, dy) < lockThresholdPx) return null
  const degrees = (Math.atan2(Math.abs(dy), Math.abs(dx)) * 180) / Math.PI
  if (degrees <= toleranceDegrees) return 'horizontal'
  return degrees >= 90 - toleranceDegrees ? 'vertical' : null
}
