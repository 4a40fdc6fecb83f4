import type { Bilingual } from '../../lib/bilingual'
import { bilingual } from '../../lib/bilingual'
import { useAuth } from '../../state/auth/authContext'
import { useTexts } from '../../state/language/useTexts'
import { Button } from '../../ui/button/Button'
import type { AccountLinkOutcome, OtherAccount } from './accountLink'
import { LinkPage } from './LinkPage'
import './linkPage.css'

const TEXTS = bilingual({
  title: {
    en: (email: string) => `Sign in as ${email}?`,
    fr: (email: string) => `Vous connecter avec ${email}\u00a0?`,
  },
  current: {
    en: (email: string) => `You are signed in as ${email} on this device.`,
    fr: (email: string) => `Votre session est ouverte avec ${email} sur cet appareil.`,
  },
  loss: {
    en: 'This link is for a different account. If you continue, the portfolio this device keeps for the other account is removed.',
    fr: 'Ce lien est pour un autre compte. Si vous continuez, le portefeuille que cet appareil garde pour l’autre compte sera retiré.',
  },
  hidden: {
    en: 'This link is for a different account. The portfolio this device keeps for the other account stays hidden until that account signs in again, or until yours has to be set aside in its place.',
    fr: 'Ce lien est pour un autre compte. Le portefeuille que cet appareil garde pour l’autre compte reste masqué jusqu’à ce que cet autre compte se reconnecte, ou que le vôtre doive être mis de côté à sa place.',
  },
  cancel: { en: 'Cancel', fr: 'Annuler' },
  proceed: {
    en: (email: string) => `Continue as ${email}`,
    fr: (email: string) => `Continuer avec ${email}`,
  },
})

interface OtherAccountCardProps extends OtherAccount {
  title: Bilingual
  goOn: (next: () => Promise<AccountLinkOutcome>) => void
}

/** Asks what to do with a link of another account. The safe answer is highlighted. */
export function OtherAccountCard({
  title,
  email,
  isOtherKept,
  proceed,
  giveUp,
  goOn,
}: OtherAccountCardProps) {
  const text = useTexts(TEXTS)
  // They may sign out in another tab while this one asks.
  const { user } = useAuth()
  const current = user?.email !== email && user?.email
  return (
    <LinkPage title={title}>
      <div className="link-page__other-account">
        <h1 data-ph-mask="words">{text.title(email)}</h1>
        {current && <p data-ph-mask="words">{text.current(current)}</p>}
        <p>{isOtherKept ? text.hidden : text.loss}</p>
      </div>
      <div className="link-page__choices">
        <Button variant="primary" fullWidth onClick={() => goOn(giveUp)}>
          {text.cancel}
        </Button>
        <Button variant="link" data-ph-mask="words" onClick={() => goOn(proceed)}>
          {text.proceed(email)}
        </Button>
      </div>
    </LinkPage>
  )
}
