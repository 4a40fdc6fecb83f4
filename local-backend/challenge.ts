import { randomBytes } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { Hono } from 'hono'
import { Refusal } from './refusal'

/** Replaces the service that tells people from bots: anyone who asks gets a token. */
export function manageChallenge() {
  const waiting = new Set<string>()
  return {
    issue() {
      const token = randomBytes(24).toString('base64url')
      waiting.add(token)
      return token
    },
    /** Each token works only once, even if the request fails. */
    require(token: unknown) {
      if (typeof token === 'string' && waiting.delete(token)) return
      throw new Refusal(400, 'CAPTCHA_FAILED', 'The bot challenge was not passed, or its token was used.')
    },
  }
}

export type Challenge = ReturnType<typeof manageChallenge>

export function challengeRoutes({ challenge }: { challenge: Challenge }) {
  const script = readFileSync(new URL('./challengeScript.js', import.meta.url), 'utf8')
  const routes = new Hono()
  routes.get('/challenge/script.js', (c) =>
    c.body(script, 200, { 'Content-Type': 'text/javascript; charset=utf-8', 'Cache-Control': 'no-cache' }),
  )
  routes.post('/challenge/token', (c) => c.json({ token: challenge.issue() }))
  return routes
}
