import { UserRound } from 'lucide-react'
import type { AnyToolKey } from '../../../data/toolKeys'
import { bilingual } from '../../../lib/bilingual'
import { track } from '../../../services/analytics/track'
import { openAuth } from '../../../state/auth/authDialog'
import { useCookieConsentOptional } from '../../../state/consent/cookieConsentContext'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { toolWithArticle } from '../../../texts/toolNames'
import { Button } from '../../../ui/button/Button'
import '../../../ui/surface/surface.css'
import './notices.css'

const TEXTS = bilingual({
  withTool: {
    en: (tool: string, kept: string) =>
      `You're using ${tool} without an account. ${kept} An account lets you sync your portfolio to your other devices and adds your Financial Health Score.`,
    fr: (tool: string, kept: string) =>
      `Vous utilisez ${tool} sans compte. ${kept} Un compte permet de synchroniser votre portefeuille avec vos autres appareils et ajoute votre bilan de santé financière.`,
  },
  saved: {
    en: 'Your numbers stay saved on this device for a day.',
    fr: 'Vos chiffres restent enregistrés une journée sur cet appareil.',
  },
  thisVisit: {
    en: 'Your numbers stay for this visit only.',
    fr: 'Vos chiffres restent le temps de cette visite seulement.',
  },
  browsing: {
    en: "You're browsing without an account. An account lets you sync your portfolio to your other devices and adds your Financial Health Score.",
    fr: 'Vous naviguez sans compte. Un compte permet de synchroniser votre portefeuille avec vos autres appareils et ajoute votre bilan de santé financière.',
  },
  signUp: { en: 'Sign up free', fr: 'S’inscrire gratuitement' },
  logIn: { en: 'Log in', fr: 'Se connecter' },
})

/** Tells a guest what an account would add. */
export function GuestModeBanner({ tool }: { tool?: AnyToolKey }) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const isKept = useCookieConsentOptional()?.record?.choice.preferences
  const kept = isKept ? text.saved : text.thisVisit
  return (
    <div className="surface-flat guest-banner" role="status">
      <UserRound size={18} aria-hidden />
      <p>{tool ? text.withTool(toolWithArticle(tool, language), kept) : text.browsing}</p>
      <div>
        <Button
          size="sm"
          variant="primary"
          onClick={() => {
            openAuth('signup')
            track('guest_signup_prompt_shown', { trigger: 'banner_cta' })
          }}
        >
          {text.signUp}
        </Button>
        <Button size="sm" variant="link" onClick={() => openAuth('login')}>
          {text.logIn}
        </Button>
      </div>
    </div>
  )
}
