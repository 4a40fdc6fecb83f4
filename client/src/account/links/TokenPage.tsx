import { useNavigate } from 'react-router'
import type { Bilingual } from '../../lib/bilingual'
import { isRecord } from '../../lib/record'
import { apiFetch } from '../../services/backend/apiFetch'
import type { ErrorContext } from '../../services/backend/errorCatalogue'
import { useLanguage } from '../../state/language/LanguageProvider'
import { Button } from '../../ui/button/Button'
import { LinkCard } from './LinkCard'
import { type LinkResult, offlineResult } from './linkResult'
import { useEmailedLink } from './useEmailedLink'

const FAILED: LinkResult = {
  kind: 'failed',
  heading: { en: 'That did not work', fr: 'Ça n’a pas fonctionné' },
  text: {
    en: 'The problem is on our end, not with your link. Your link still works, so open it again from your email in a few minutes.',
    fr: 'Le problème vient de chez nous, pas de votre lien. Votre lien est toujours bon\u00a0: rouvrez-le depuis votre courriel dans quelques minutes.',
  },
}

type TokenOutcome = LinkResult<TokenOutcome>

interface TokenPageProps<Answer> {
  title: Bilingual
  working: Bilingual
  path: string
  errorContext: ErrorContext
  noToken: LinkResult
  read: (answer: Partial<Answer>) => LinkResult
  /** For refusals that say something about the link. */
  readRefusal?: (code: string) => LinkResult | undefined
  failed?: LinkResult
  wayOn: { to: string; label: Bilingual }
}

/** A page whose link has a token for the backend. It works on any device, no matter who is signed in there. */
export function TokenPage<Answer>(props: TokenPageProps<Answer>) {
  const { path, errorContext, noToken, read, readRefusal, failed = FAILED, wayOn } = props
  const { language } = useLanguage()
  const navigate = useNavigate()

  /** All attempts have one key: the link serves once, and only the answer to the first one may have got lost. */
  async function send(token: string, key: string): Promise<TokenOutcome> {
    const answer = await apiFetch<Partial<Answer>>(path, {
      method: 'POST',
      json: { token },
      headers: { 'Idempotency-Key': key },
      noAuth: true,
      errorContext,
    })
    if (answer.ok) return read(isRecord(answer.data) ? answer.data : {})
    if (answer.error.code === 'NETWORK_ERROR') return offlineResult(() => send(token, key))
    return readRefusal?.(answer.error.code) ?? failed
  }
  const [result, goOn] = useEmailedLink<TokenOutcome>(async (query) => {
    const token = query.get('token')
    return token ? send(token, crypto.randomUUID()) : noToken
  })
  return (
    <LinkCard title={props.title} working={props.working} result={result} goOn={goOn}>
      <Button variant="primary" fullWidth onClick={() => void navigate(wayOn.to)}>
        {wayOn.label[language]}
      </Button>
    </LinkCard>
  )
}
