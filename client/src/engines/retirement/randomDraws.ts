/** Returns the next number each time it is called. */
export type Generator = () => number

/** The seed when none is given, so that the same question always has the same answer. */
export const MONTE_CARLO_DEFAULT_SEED = 0x9e3779b9

/**
 * The random generator known as mulberry32: numbers from 0 up to, but not including, 1. Any seed counts modulo 2^32.
 */
export function mulberry32(seed: number): Generator {
  let state = seed >>> 0
  return () => {
    state = (state + 0x6d2b79f5) >>> 0
    let t = Math.imul(state ^ (state >>> 15), state | 1)
    t ^= t + Math.imul(t ^ (t >>> 7), t | 61)
    return ((t ^ (t >>> 14)) >>> 0) / 2 ** 32
  }
}

/**
 * Standard normal numbers, by the method of Box and Muller. It makes them in pairs, so the second waits for the next
 * call.
 */
export function normalGenerator(uniform: Generator): Generator {
  const aboveZero = () => {
    let drawn = uniform()
    while (drawn === 0) drawn = uniform()
    return drawn
  }
  let waiting: number | undefined
  return () => {
    if (waiting !== undefined) {
      const second = waiting
      waiting = undefined
      return second
    }
    const radius = Math.sqrt(-2 * Math.log(aboveZero()))
    const angle = 2 * Math.PI * aboveZero()
    waiting = radius * Math.sin(angle)
    return radius * Math.cos(angle)
  }
}

export const finiteOr = (value: unknown, fallback = 0): number =>
  typeof value === 'number' && Number.isFinite(value) ? value : fallback
