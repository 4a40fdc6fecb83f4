import type { MiddlewareHandler } from 'hono'

/** Longer than any of these requests takes. */
const PACE_MS = 300

/** Answers after the same time whether an address has an account or not, so that a stopwatch doesn't tell. */
export const steadyPace: MiddlewareHandler = async (_, next) => {
  const rest = new Promise((resolve) => setTimeout(resolve, PACE_MS))
  await next()
  await rest
}
