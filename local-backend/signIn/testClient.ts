import type { AddressInfo } from 'node:net'
import { serve } from '@hono/node-server'
import { AuthClient } from '@supabase/auth-js'
import { onTestFinished } from 'vitest'
import type { BackendSettings } from '../app'
import { testBackend } from '../testBackend'

/** A backend that answers over HTTP, and the service's own client for as many devices as a test needs. */
export async function testSignIn(settings?: Partial<BackendSettings>) {
  const { app, call } = testBackend(settings)
  const server = serve({ fetch: app.fetch, hostname: '127.0.0.1', port: 0 })
  await new Promise((resolve) => server.once('listening', resolve))
  onTestFinished(() => {
    server.close()
  })
  const site = `http://127.0.0.1:${(server.address() as AddressInfo).port}`

  function device() {
    const kept = new Map<string, string>()
    const auth = new AuthClient({
      url: `${site}/auth/v1`,
      headers: { apikey: 'public' },
      flowType: 'pkce',
      autoRefreshToken: false,
      storage: {
        getItem: (key) => kept.get(key) ?? null,
        setItem: (key, value) => {
          kept.set(key, value)
        },
        removeItem: (key) => {
          kept.delete(key)
        },
      },
    })
    /** Sends a request to the product's backend as the person who is signed in on this device. */
    const ask = async (method: string, path: string, body?: unknown) => {
      const { session } = (await auth.getSession()).data
      const headers = session && { Authorization: `Bearer ${session.access_token}` }
      return call(method, `/api${path}`, body, headers ?? {})
    }
    return { auth, ask }
  }

  const mailTo = async (address: string): Promise<string[]> =>
    (await call('GET', '/__test/outbox')).body.filter((mail: string) => mail.startsWith(`To: ${address}\n`))
  /** The token in the link of the newest e-mail. */
  const linkTo = async (address: string) => {
    const found = /http\S+/.exec((await mailTo(address)).at(-1) ?? '')
    return Object.fromEntries(new URL(found?.[0] ?? 'none:').searchParams)
  }
  /** Opens the link, as its page does. */
  const openLink = async ({ auth }: ReturnType<typeof device>, address: string) => {
    const { token_hash = '', type } = await linkTo(address)
    return auth.verifyOtp({ token_hash, type: type as 'signup' })
  }
  const setClock = (now: string | null) => call('POST', '/__test/clock', { now })
  return { site, call, device, mailTo, linkTo, openLink, setClock }
}

export type TestSignIn = Awaited<ReturnType<typeof testSignIn>>

export const PASSWORD = 'Maple-syrup-1'

/** Signs up, confirms the address, and is signed in on a device. */
export async function newPerson({ device, openLink }: TestSignIn, email: string) {
  const phone = device()
  await phone.auth.signUp({ email, password: PASSWORD })
  const { error } = await openLink(phone, email)
  if (error) throw error
  return phone
}
