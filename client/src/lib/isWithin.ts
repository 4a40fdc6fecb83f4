/**
 * Whether a moment is less than `spanMs` away. It counts both ways: after a clock was put back, what happened lies in
 * the future, and whoever only looked backwards would wait until the clock has caught up.
 */
export const isWithin = (spanMs: number, momentMs: number, nowMs = Date.now()) =>
  Math.abs(nowMs - momentMs) < spanMs
