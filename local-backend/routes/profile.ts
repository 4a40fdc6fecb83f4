/*
 * Serves the signed-in person's profile: one route reads it together with account data, one
 * creates it, one changes it. Both writing routes pass their texts through readProfileChange,
 * which throws before anything is stored. Name, view and the like are kept in the profile, while
 * the address and the language of e-mails are kept in the account.
 */
import { Hono } from 'hono'
import type { MissingProfileWire, ProfileChangeWire, ProfileWire } from '../../client/src/data/wire/account'
import { isLanguage } from '../../client/src/lib/language'
import { validateUsername } from '../../client/src/state/accountRules/username'
import type { Backend } from '../app'
import { checkFields, readRecord } from '../body'
import { manageNewsletter } from '../newsletter'
import { invalid, notFound, Refusal } from '../refusal'

/**
 * Holds for the texts that have no check of their own: 100 characters pass, 101 are refused.
 */
const MAX_TEXT_LENGTH = 100

const VIEWS = ['dashboard', 'tools'] as const

/**
 * The type demands an entry for each field of ProfileChangeWire, so a new field there doesn't
 * compile until it is listed here.
 */
const CHANGE_FIELDS = {
  'username?': ['text'],
  'display_name?': ['text'],
  'default_view?': ['text'],
  'onboarding_completed?': ['boolean'],
  'onboarding_intent?': ['text'],
  'referral_source?': ['text'],
} as const satisfies Record<`${keyof ProfileChangeWire}?`, readonly ('text' | 'boolean')[]>

function readUsername(given: unknown): string {
  const { ok, reason, value } = validateUsername(given)
  if (!ok) throw invalid('This is no username.', { reason })
  return value
}

function readProfileChange(record: Record<string, unknown>): ProfileChangeWire {
  const { username, default_view, ...change } = checkFields(record, CHANGE_FIELDS)
  if (Object.values(change).some((value) => typeof value === 'string' && value.length > MAX_TEXT_LENGTH)) {
    throw invalid(`A text may have ${MAX_TEXT_LENGTH} characters.`)
  }
  // The search gives undefined both for a missing view and for an unknown one. The comparison
  // tells them apart: a missing one equals undefined, but "charts" doesn't.
  const view = VIEWS.find((known) => known === default_view)
  if (view !== default_view) throw invalid('Unknown view.')
  // View and username are added only if they were sent, so that spreading the change over a stored
  // profile can't blank them.
  return {
    ...change,
    ...(view && { default_view: view }),
    ...(username !== undefined && { username: readUsername(username) }),
  }
}

/** A person's profile. How they sign in belongs to the sign-in service. */
export function profileRoutes({ people, profiles, signIn, store }: Backend) {
  const { accounts } = signIn
  const newsletter = manageNewsletter(store)
  const routes = new Hono()

  routes.get('/auth/me', async (c) => {
    const { id } = await people.require(c)
    const [profile, account] = [profiles.find(id), accounts.find(id)]
    if (!profile || !account) {
      if (c.req.query('if_missing') !== 'empty') throw notFound('profile yet')
      return c.json({ profile_missing: true } satisfies MissingProfileWire)
    }
    const { id: _, ...told } = profile
    return c.json({
      ...told,
      email: account.email,
      email_verified_at: account.confirmedAt,
      is_admin: account.isOperator === true,
      newsletter_sub: newsletter.isSubscribed(account.email),
    } satisfies ProfileWire)
  })

  routes.post('/auth/profile', async (c) => {
    const { id } = await people.require(c)
    const { username, display_name, language } = checkFields(await readRecord(c), {
      username: ['text'],
      display_name: ['text'],
      language: ['text'],
    })
    const wanted = readProfileChange({ username, display_name })
    // An unknown language isn't refused: the account keeps the one it has.
    if (isLanguage(language)) accounts.change(id, { language })
    // Two tabs may find at the same time that the profile is missing.
    if (!profiles.find(id)) {
      // The sign-up couldn't tell whether the name was free, and without a profile nobody can use their account.
      const free = profiles.freeUsername(wanted.username ?? '')
      profiles.save({ id, username: free, display_name, onboarding_completed: false })
    }
    // A profile that exists stays as it is, and the answer is the same.
    return c.json({})
  })

  routes.patch('/auth/profile', async (c) => {
    const { id } = await people.require(c)
    const change = readProfileChange(await readRecord(c))
    const profile = profiles.find(id)
    if (!profile) throw notFound('profile yet')
    // Whoever sends the name they already have is its holder, and passes the check below.
    const holder = change.username === undefined ? undefined : profiles.findByUsername(change.username)
    if (holder && holder.id !== id) throw new Refusal(409, 'USERNAME_TAKEN', 'Somebody else has this name.')
    profiles.save({ ...profile, ...change })
    return c.json({})
  })

  return routes
}
