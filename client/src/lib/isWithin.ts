/**
 * Whether a moment is less than `spanMs` away, in the past or in the future. After a clock was set back, what has just
 * happened lies in the future. Checking only the past would then return true until the clock has caught up.
 */
export const isWithin = (spanMs: number, momentMs: number, nowMs = Date.now()) =>
  Math.abs(nowMs - momentMs) < spanMs
