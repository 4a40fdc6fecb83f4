export type Axis = 'horizontal' | 'vertical'

/** Which way a movement goes, once it is long enough to tell; null while it is short or slanting. */
export function swipeAxis(dx: number, dy: number, lockThresholdPx = 10, toleranceDegrees = 30): Axis | null {
  if (Math.hypot(dx, dy) < lockThresholdPx) return null
  const degrees = (Math.atan2(Math.abs(dy), Math.abs(dx)) * 180) / Math.PI
  if (degrees <= toleranceDegrees) return 'horizontal'
  return degrees >= 90 - toleranceDegrees ? 'vertical' : null
}
