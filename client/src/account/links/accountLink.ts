import type { EmailOtpType, GoTrueClient } from '@supabase/auth-js'
import { AUTH_SERVICE } from '../../data/buildSettings'
import { APP_PATH, RESET_PASSWORD_PATH } from '../../data/paths'
import { authClient } from '../../services/auth/authClient'
import { createLinkAuthClient } from '../../services/auth/linkAuthClient'
import { ERROR_MESSAGES } from '../../services/backend/errorMessages'
import { safeLocalStorage } from '../../services/storage/browserStorage'
import { readAuthError } from '../../state/accountRules/authError'
import { isRateLimited, outageCode } from '../../state/auth/owner/serviceErrors'
import { readHeldManifest } from '../../state/heldData/manifest'
import { hashUserId } from '../../state/identity/storageIdentity'
import { ownerOfFigures } from '../../state/session/steps/figures'
import { detectAccountConflict } from './accountConflict'
import { SESSION_TEXTS } from '../../texts/accounts/session'
import { type LinkResult, offlineResult } from './linkResult'

const LINK_TYPES: readonly EmailOtpType[] = [
  'magiclink',
  'signup',
  'invite',
  'recovery',
  'email',
  'email_change',
]

/** The link belongs to another account than this device: nothing has changed yet. */
export interface OtherAccount {
  kind: 'other-account'
  email: string
  /** Whether what this device keeps for the other account stays, hidden until its owner is back. */
  isOtherKept: boolean
  proceed: () => Promise<AccountLinkOutcome>
  giveUp: () => Promise<AccountLinkOutcome>
}

export type AccountLinkOutcome = LinkResult<AccountLinkOutcome> | OtherAccount | { kind: 'leave'; to: string }

export const RESULTS = {
  expired: {
    kind: 'refused',
    heading: { en: 'Link expired', fr: 'Lien expiré' },
    text: {
      en: 'These links only stay good for a few minutes. Ask for a new one and open it right away.',
      fr: 'Ces liens ne restent bons que quelques minutes. Demandez-en un nouveau et ouvrez-le tout de suite.',
    },
  },
  invalid: {
    kind: 'refused',
    heading: { en: 'Link no longer usable', fr: 'Lien inutilisable' },
    text: {
      en: 'This link no longer works. It may already have been used, in which case you are signed in. If not, ask for a new one.',
      fr: 'Ce lien ne fonctionne plus. Il a peut-être déjà servi, auquel cas vous êtes déjà connecté. Sinon, demandez-en un nouveau.',
    },
  },
  suspended: {
    kind: 'refused',
    heading: { en: SESSION_TEXTS.en.suspendedTitle, fr: SESSION_TEXTS.fr.suspendedTitle },
    text: ERROR_MESSAGES.ACCOUNT_SUSPENDED,
  },
  failed: {
    kind: 'failed',
    heading: { en: 'That did not work', fr: 'Ça n’a pas fonctionné' },
    text: {
      en: 'The problem is on our end, not with your link. Try again from your email in a few minutes.',
      fr: 'Le problème vient de chez nous, pas de votre lien. Réessayez dans quelques minutes depuis votre courriel.',
    },
  },
} satisfies Record<string, LinkResult>

/** Doesn't say that the link still works: it serves once, and only the answer may have got lost. */
const UNREACHED = {
  en: 'We couldn’t reach Talvo. Check your connection, then try again.',
  fr: 'Impossible de joindre Talvo. Vérifiez votre connexion, puis réessayez.',
}

type Outcome = Promise<AccountLinkOutcome>

/** A step that fails says nothing about the link. Without a connection it can be tried again. */
async function attempt(step: () => Outcome): Outcome {
  try {
    return await step()
  } catch (error) {
    return outageCode(error) === 'NETWORK_ERROR'
      ? { ...offlineResult(() => attempt(step)), text: UNREACHED }
      : RESULTS.failed
  }
}

interface Link {
  service: GoTrueClient
  linkService: GoTrueClient
  token: string
  type: EmailOtpType
  sendUnsent: () => Promise<unknown>
}

async function verify({ service, linkService, token, type, sendUnsent }: Link): Outcome {
  const page = window.location.pathname
  const { data, error } = await linkService.verifyOtp({ token_hash: token, type })
  if (error && (outageCode(error) || isRateLimited(error))) throw error
  if (error) {
    const { code } = readAuthError(error)
    if (code === 'user_banned') return RESULTS.suspended
    return code === 'otp_expired' ? RESULTS.expired : RESULTS.invalid
  }
  const { session } = data
  if (!session) return { kind: 'leave', to: APP_PATH }

  const enter = async (): Outcome => {
    // This call also loads the code that listens for the new session.
    await sendUnsent()
    const { access_token, refresh_token } = session
    const { error: refusal } = await service.setSession({ access_token, refresh_token })
    if (refusal) throw refusal
    return { kind: 'leave', to: type === 'recovery' ? RESET_PASSWORD_PATH : APP_PATH }
  }
  const proceed = () => attempt(enter)
  const giveUp = async (): Outcome => {
    void linkService.signOut({ scope: 'local' }).catch(() => {})
    return { kind: 'leave', to: APP_PATH }
  }

  const here = (await service.getSession()).data.session?.user
  // Anyone who has left the page meanwhile must not be signed in without noticing it.
  if (window.location.pathname !== page) return giveUp()
  const conflict = detectAccountConflict({
    linkUserId: session.user.id,
    currentUserId: here?.id ?? null,
    lastUserId: ownerOfFigures(),
    heldUserSlug: readHeldManifest(safeLocalStorage())?.user ?? null,
    slugOf: hashUserId,
  })
  if (!conflict) return proceed()
  const isOtherKept = conflict === 'held'
  return { kind: 'other-account', email: session.user.email ?? '', isOtherKept, proceed, giveUp }
}

/** `sendUnsent` sends what the account that is here has not got yet. */
export const openAccountLink = (query: URLSearchParams, sendUnsent: () => Promise<unknown>) =>
  attempt(async () => {
    const token = query.get('token_hash')
    const type = LINK_TYPES.find((known) => known === query.get('type'))
    if (!AUTH_SERVICE.url) return RESULTS.failed
    if (!token || !type) return RESULTS.invalid
    const [service, linkService] = await Promise.all([authClient(), createLinkAuthClient()])
    if (!service || !linkService) return RESULTS.failed
    return attempt(() => verify({ service, linkService, token, type, sendUnsent }))
  })
