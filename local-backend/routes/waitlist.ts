import { Hono } from 'hono'
import type { CsvWaitlistRequestWire, CsvWaitlistWire } from '../../client/src/data/wire/waitlist'
import type { Backend } from '../app'
import { checkFields, readRecord } from '../body'
import { invalid } from '../refusal'
import { normalizeAddress } from '../signIn/accounts'
import { isAddress } from '../signIn/checks'
import { LIMITS } from '../signIn/limits'

/** A file has up to 5 MB, and each of its characters may need two in JSON. */
export const MAX_SHARED_FILE_BYTES = 12 * 1024 * 1024

interface Entry extends CsvWaitlistRequestWire {
  at: string
}

/** Whose broker's files can't be imported yet. */
export function waitlistRoutes({ people, signIn, store, now }: Backend) {
  const routes = new Hono()
  routes.post('/csv-waitlist', async (c) => {
    // Guests may ask, too; a token that isn't good is refused.
    await people.identify(c)
    const record = await readRecord(c)
    checkFields(record, {
      email: ['text'],
      broker_guess: ['text'],
      file_size_bytes: ['number'],
      file_first_line: ['text'],
      file_encoding: ['text'],
      sanitized_file: ['text', 'null'],
      user_details: ['text', 'null'],
    })
    const wish = record as unknown as CsvWaitlistRequestWire
    const broker = wish.broker_guess.trim()
    if (!isAddress(wish.email)) throw invalid('This is no e-mail address.', { field: 'email' })
    if (broker.length < 1 || broker.length > 100) {
      throw invalid('The broker needs 1 to 100 characters.', { field: 'broker_guess' })
    }
    const email = normalizeAddress(wish.email)
    signIn.limits.count(`csv-waitlist ${email}`, LIMITS.messages)

    const key = broker.toLowerCase()
    const peers = new Set(
      store
        .list<Entry>('csv-waitlist')
        .filter((entry) => entry.broker_guess.toLowerCase() === key)
        .map((entry) => entry.email),
    )
    peers.delete(email)
    const details = wish.user_details?.trim().slice(0, 500) || null
    store.put('csv-waitlist', JSON.stringify([key, email]), {
      ...wish,
      email,
      broker_guess: broker,
      user_details: details,
      at: new Date(now()).toISOString(),
    } satisfies Entry)
    // The answer repeats what they wrote, and for a guest nobody could tell later whose it is.
    c.header('Cache-Control', 'no-store')
    return c.json({ peers_waiting: peers.size, user_details_saved: details } satisfies CsvWaitlistWire)
  })
  return routes
}
