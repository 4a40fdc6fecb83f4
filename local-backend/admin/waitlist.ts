/*
 * Registers the admin endpoints for the waitlist: listing the wishes grouped by broker, telling
 * people, archiving, renaming a broker and deleting one entry. The handlers read the list anew
 * from the store through `waitlist`, and find their wishes either by broker or by the hashed id
 * that `tell` gives out. Those that change something do so first and call `note` last, so a
 * request that is refused leaves no note behind.
 */
import type { WaitlistEntryWire, WaitlistGroupWire } from '../../client/src/data/wire/admin/waitlist'
import { MAX_BROKER_LENGTH } from '../../client/src/data/wire/waitlist'
import type { Backend } from '../app'
import { checkFields } from '../body'
import { composeMessage } from '../messages'
import { invalid, notFound } from '../refusal'
import { hashToken } from '../signIn/oneTimeTokens'
import { siteOf } from '../site'
import { isSameBroker, manageWaitlist, type Wish, wishId } from '../waitlist'
import type { Answer } from './adminRoutes'

/** An id for use in addresses, which must not contain an e-mail address. */
const publicId = (wish: Wish) => hashToken(wishId(wish))

/**
 * Leaves `language` out of the answer and replaces a missing `notifiedAt` with null, so that the
 * field is present in every entry.
 */
function tell(wish: Wish): WaitlistEntryWire {
  const { at, notifiedAt, language: _, ...asked } = wish
  return { ...asked, id: publicId(wish), submitted_at: at, notified_at: notifiedAt ?? null }
}

/** Lets operators tell people that their broker's files can now be imported. */
export function waitlistAnswers(answer: Answer, backend: Backend) {
  const { signIn, now } = backend
  const waitlist = manageWaitlist(backend)
  const ofBroker = (broker: string) =>
    waitlist.list().filter(({ broker_guess: name }) => isSameBroker(name, broker))

  /** Noted before the message is sent: a missing message can be sent again, but one too many can't be taken back. */
  function notify(wish: Wish, site: string): boolean {
    waitlist.save({ ...wish, notifiedAt: new Date(now()).toISOString() })
    const { language = 'en', email, broker_guess: name } = wish
    try {
      return signIn.outbox.send(composeMessage('broker-ready', language, email, `${site}/app`, { name }))
    } catch (error) {
      console.error('[waitlist]', error)
      // Only wishes without `notifiedAt` are passed in, so saving the original takes the noted
      // time back, and a later request will pick this wish again.
      waitlist.save(wish)
      return false
    }
  }

  answer('GET /admin/csv-waitlist', () => {
    const groups: WaitlistGroupWire[] = []
    for (const wish of waitlist.list()) {
      // A group keeps the spelling of its first wish. Later wishes join it if `isSameBroker`
      // accepts their spelling.
      const group = groups.find(({ broker }) => isSameBroker(broker, wish.broker_guess))
      if (group) group.entries.push(tell(wish))
      else groups.push({ broker: wish.broker_guess, entries: [tell(wish)] })
    }
    return { groups }
  })

  answer('POST /admin/csv-waitlist/notify', ({ body, note, c }) => {
    const { entry_ids: ids } = body
    // A list of ids takes precedence over a broker, even if it is empty, and ids that match no
    // wish are skipped. Only without a list must `broker` be a text.
    const chosen = Array.isArray(ids)
      ? waitlist.list().filter((wish) => ids.includes(publicId(wish)))
      : ofBroker(checkFields(body, { broker: ['text'] }).broker)
    // Nobody is told twice. If 5 are chosen, 2 of them were told before and 1 message fails, the
    // counts are 2 sent and 1 failed.
    const waiting = chosen.filter(({ notifiedAt }) => !notifiedAt)
    const sent = waiting.filter((wish) => notify(wish, siteOf(c))).length
    const counts = { sent, failed: waiting.length - sent }
    note('waitlist_notified', { details: { broker: chosen[0]?.broker_guess, ...counts } })
    return counts
  })

  answer('POST /admin/csv-waitlist/archive-group', ({ body, note }) => {
    const { broker, only_notified } = checkFields(body, { broker: ['text'], only_notified: ['boolean'] })
    // With `only_notified`, those who still wait for their message stay on the list. Without it,
    // the whole group goes.
    const archived = ofBroker(broker).filter(({ notifiedAt }) => notifiedAt || !only_notified)
    backend.store.atomically(() => archived.forEach(waitlist.remove))
    note('waitlist_archived', { details: { broker, entries: archived.length } })
    return {}
  })

  answer('POST /admin/csv-waitlist/rename-broker', ({ body, note }) => {
    const { from, to: typed } = checkFields(body, { from: ['text'], to: ['text'] })
    // Trimmed before the length is checked, so a name of nothing but spaces has length 0 and is
    // refused.
    const to = typed.trim()
    if (to.length < 1 || to.length > MAX_BROKER_LENGTH) {
      throw invalid(`The broker needs 1 to ${MAX_BROKER_LENGTH} characters.`, { field: 'to' })
    }
    if (!waitlist.rename(from, to)) throw notFound('such broker')
    note('waitlist_broker_renamed', { details: { from, to } })
    return {}
  })

  answer('DELETE /admin/csv-waitlist/:id', ({ path, note }) => {
    // The hash can't be turned back into a wish, so each wish is hashed until one matches.
    const wish = waitlist.list().find((one) => publicId(one) === path.id)
    if (!wish) throw notFound('such entry')
    waitlist.remove(wish)
    note('waitlist_archived', { details: { broker: wish.broker_guess, entries: 1 } })
    return {}
  })
}
