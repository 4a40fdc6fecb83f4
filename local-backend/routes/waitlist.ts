import { Hono } from 'hono'
import { type CsvWaitlistWire, MAX_BROKER_LENGTH } from '../../client/src/data/wire/waitlist'
import type { Backend } from '../app'
import { checkFields, readRecord } from '../body'
import { invalid } from '../refusal'
import { normalizeAddress } from '../signIn/accounts'
import { isAddress } from '../signIn/checks'
import { LIMITS } from '../signIn/limits'
import { languageOf } from '../site'
import { isSameBroker, manageWaitlist } from '../waitlist'

/** A file has up to 5 MB, and each of its characters may need two in JSON. */
export const MAX_SHARED_FILE_BYTES = 12 * 1024 * 1024

/** Whose broker's files can't be imported yet. */
export function waitlistRoutes(backend: Backend) {
  const { people, signIn, now } = backend
  const waitlist = manageWaitlist(backend)
  const routes = new Hono()
  routes.post('/csv-waitlist', async (c) => {
    // Guests may ask too, but an invalid token is refused.
    await people.identify(c)
    const wish = checkFields(await readRecord(c), {
      email: ['text'],
      broker_guess: ['text'],
      file_size_bytes: ['number'],
      file_first_line: ['text'],
      file_encoding: ['text'],
      sanitized_file: ['text', 'null'],
      user_details: ['text', 'null'],
    })
    const broker = wish.broker_guess.trim()
    if (!isAddress(wish.email)) throw invalid('This is no e-mail address.', { field: 'email' })
    if (broker.length < 1 || broker.length > MAX_BROKER_LENGTH) {
      throw invalid(`The broker needs 1 to ${MAX_BROKER_LENGTH} characters.`, { field: 'broker_guess' })
    }
    const email = normalizeAddress(wish.email)
    signIn.limits.count(`csv-waitlist ${email}`, LIMITS.messages)

    const peers = waitlist
      .list()
      .filter((other) => !other.notifiedAt && isSameBroker(other.broker_guess, broker))
      .filter((other) => other.email !== email)
    const details = wish.user_details?.trim().slice(0, 500) || null
    const { file_size_bytes, file_first_line, file_encoding, sanitized_file } = wish
    waitlist.save({
      email,
      broker_guess: broker,
      file_size_bytes,
      file_first_line,
      file_encoding,
      sanitized_file,
      user_details: details,
      language: languageOf(c, c.req.header('X-Talvo-Lang')),
      at: new Date(now()).toISOString(),
    })
    // Not stored: the answer repeats what they wrote, and a guest's answer could never be deleted for them.
    c.header('Cache-Control', 'no-store')
    return c.json({ peers_waiting: peers.length, user_details_saved: details } satisfies CsvWaitlistWire)
  })
  return routes
}
