import { Navigate, useNavigate } from 'react-router'
import { APP_PATH } from '../../data/paths'
import { bilingual } from '../../lib/bilingual'
import { useAuth } from '../../state/auth/authContext'
import { useTexts } from '../../state/language/useTexts'
import { Button } from '../../ui/button/Button'
import { openAccountLink, RESULTS } from './accountLink'
import { LinkCard } from './LinkCard'
import { OtherAccountCard } from './OtherAccountCard'
import { useEmailedLink } from './useEmailedLink'
import { useOpenSignin } from './useOpenSignin'

const TITLE = { en: 'Confirm your sign-in', fr: 'Confirmer votre connexion' }
const WORKING = { en: 'Signing you in…', fr: 'Connexion en cours…' }
const TEXTS = bilingual({
  newLink: { en: 'Ask for a new link', fr: 'Demander un nouveau lien' },
  open: { en: 'Open Talvo', fr: 'Ouvrir Talvo' },
})

/**
 * The page that links lead to which sign somebody in: after a sign-up, for a one-time sign-in, a new password or a new
 * address.
 */
export function AuthConfirmPage() {
  const text = useTexts(TEXTS)
  const navigate = useNavigate()
  const openSignin = useOpenSignin()
  const { portfoliosLostByLogout } = useAuth()
  const [outcome, goOn] = useEmailedLink((query) => openAccountLink(query, portfoliosLostByLogout))

  if (outcome?.kind === 'leave') return <Navigate to={outcome.to} replace />
  if (outcome?.kind === 'other-account') return <OtherAccountCard {...outcome} title={TITLE} goOn={goOn} />
  const isExpired = outcome === RESULTS.expired
  return (
    <LinkCard title={TITLE} working={WORKING} result={outcome} goOn={goOn}>
      <Button variant="primary" fullWidth onClick={isExpired ? openSignin : () => void navigate(APP_PATH)}>
        {isExpired ? text.newLink : text.open}
      </Button>
    </LinkCard>
  )
}
