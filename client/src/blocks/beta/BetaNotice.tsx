import type { ReactNode } from 'react'
import { bilingual } from '../../lib/bilingual'
import { useAuth } from '../../state/auth/authContext'
import { useTexts } from '../../state/language/useTexts'
import { Dialog } from '../../ui/dialog/Dialog'
import { FeedbackButton } from '../feedback/FeedbackButton'
import './beta.css'

const TEXTS = bilingual({
  title: { en: 'Talvo is moving fast', fr: 'Talvo est en évolution rapide' },
  changes: {
    en: (
      <>
        Talvo is in <strong>active development</strong>. Its screens, tools and features may change from one
        day to the next.
      </>
    ),
    fr: (
      <>
        Talvo est en <strong>développement actif</strong>. Ses écrans, ses outils et ses fonctions peuvent
        changer du jour au lendemain.
      </>
    ),
  },
  stays: {
    en: (
      <>
        The <strong>financial math</strong> stays put: taxes, contributions, the TFSA, RRSP and FHSA, and
        mortgages are checked against what the Canada Revenue Agency and Revenu Québec publish. What moves
        fast is how it looks, and what surrounds it.
      </>
    ),
    fr: (
      <>
        Les <strong>calculs financiers</strong>, eux, restent stables{'\u00a0'}: impôts, cotisations, CELI,
        REER, CELIAPP et hypothèques sont vérifiés auprès des sources officielles de l’Agence du revenu du
        Canada et de Revenu Québec. Ce qui bouge vite, c’est la présentation et ce qui les entoure.
      </>
    ),
  },
  tellUs: {
    en: 'Is something broken, confusing or not good enough yet? Say so with the button below: nothing shapes what changes next more than that.',
    fr: 'Quelque chose ne marche pas, n’est pas clair ou pourrait être mieux\u00a0? Dites-le avec le bouton ci-dessous\u00a0: c’est ce qui oriente le plus la suite.',
  },
  tellUsLater: {
    en: 'Is something broken, confusing or not good enough yet? Sign in, and you can say so here: nothing shapes what changes next more than that.',
    fr: 'Quelque chose ne marche pas, n’est pas clair ou pourrait être mieux\u00a0? Connectez-vous pour le dire ici\u00a0: c’est ce qui oriente le plus la suite.',
  },
  program: { en: 'BETA program', fr: 'Programme BETA' },
} satisfies Record<string, { en: ReactNode; fr: ReactNode }>)

/** Explains what "BETA" means, for anyone who presses the label. */
export function BetaNotice({ onClose }: { onClose: () => void }) {
  const text = useTexts(TEXTS)
  const { user, isFeatureDisabled } = useAuth()
  if (isFeatureDisabled('beta_marker')) return null
  const title = (
    <>
      <span className="beta-tag">BETA</span> {text.title}
    </>
  )
  return (
    <Dialog open onClose={onClose} title={title}>
      <div className="beta-notice">
        <p>{text.changes}</p>
        <p>{text.stays}</p>
        <p>{user ? text.tellUs : text.tellUsLater}</p>
        {user && (
          <div className="beta-notice__foot">
            <FeedbackButton toolKey="beta-program" toolLabel={text.program} />
          </div>
        )}
      </div>
    </Dialog>
  )
}
