import type { MiddlewareHandler } from 'hono'

/** Longer than any of these requests takes. */
const PACE_MS = 300

/** Every answer takes the same time, so that nobody can measure whether an address has an account. */
export const steadyPace: MiddlewareHandler = async (_, next) => {
  const rest = new Promise((resolve) => setTimeout(resolve, PACE_MS))
  await next()
  await rest
}
