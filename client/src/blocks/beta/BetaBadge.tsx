import { bilingual } from '../../lib/bilingual'
import { useAuth } from '../../state/auth/authContext'
import { useTexts } from '../../state/language/useTexts'
import './beta.css'

const TEXTS = bilingual({
  about: { en: 'About the BETA program', fr: 'À propos du programme BETA' },
  more: {
    en: 'Talvo is in active development — click to learn more',
    fr: 'Talvo est en développement actif — cliquez pour en savoir plus',
  },
})

interface BetaBadgeProps {
  isOpen: boolean
  onOpen: () => void
}

/**
 * A label beside Talvo's name, unless the operators have switched it off. The caller shows the `BetaNotice` that it
 * opens.
 */
export function BetaBadge({ isOpen, onOpen }: BetaBadgeProps) {
  const text = useTexts(TEXTS)
  if (useAuth().isFeatureDisabled('beta_marker')) return null
  return (
    <button
      type="button"
      className="beta-badge"
      aria-haspopup="dialog"
      aria-expanded={isOpen}
      aria-label={text.about}
      title={text.more}
      onClick={onOpen}
    >
      BETA
    </button>
  )
}
