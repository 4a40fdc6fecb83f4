import type { Bilingual } from '../../lib/bilingual'
import type { Language } from '../../lib/language'
import type { ApiError } from '../../services/backend/apiResult'

const TOKEN_EXPIRED = 'TOKEN_EXPIRED'

const REASONS = new Map<string, Bilingual>([
  [
    TOKEN_EXPIRED,
    {
      en: 'Admin session expired (15 min) — list refreshed. Try again.',
      fr: 'La session admin a expiré (15 min) — la liste a été rafraîchie. Réessayez.',
    },
  ],
  [
    'SELF_SUPPRESS_BLOCKED',
    {
      en: 'Action blocked — you cannot suppress your own admin account.',
      fr: 'Action bloquée — vous ne pouvez pas vous exclure vous-même.',
    },
  ],
  [
    'ADMIN_SUPPRESS_BLOCKED',
    {
      en: 'Action blocked — this address belongs to another admin.',
      fr: 'Action bloquée — cette adresse appartient à un autre administrateur.',
    },
  ],
])

/** Why nothing was done to a contact. If the list is too old, it has to be loaded again first. */
export const mapEmailActionError = (
  { code, message }: Pick<ApiError, 'code' | 'message'>,
  fallback: string,
  language: Language,
) => ({
  text: REASONS.get(code)?.[language] ?? (message || fallback),
  reload: code === TOKEN_EXPIRED,
})
