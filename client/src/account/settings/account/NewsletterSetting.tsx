import { useAuth } from '../../../state/auth/authContext'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { useTexts } from '../../../state/language/useTexts'
import { SwitchRow } from '../../../ui/switch/SwitchRow'
import { SaveIndicator } from '../parts/SaveIndicator'
import '../settings.css'
import { useSavedChoice } from '../useSavedChoice'
import { TEXTS } from './texts'

export function NewsletterSetting() {
  const text = useTexts(TEXTS)
  const { language } = useLanguage()
  const { profile, setNewsletterConsent } = useAuth()
  const { value, choose, status } = useSavedChoice(profile?.newsletter_sub === true, (on) =>
    setNewsletterConsent(on, language),
  )
  // Null means unconfirmed. The field is missing if the backend doesn't say.
  const isUnconfirmed = profile?.email_verified_at === null
  return (
    <SwitchRow
      label={text.newsletter}
      description={
        <>
          {text.newsletterDetail}
          <span className="settings-hint">{isUnconfirmed ? text.confirmFirst : text.consent}</span>
        </>
      }
      on={value}
      onToggle={choose}
      disabled={isUnconfirmed}
      status={<SaveIndicator status={status} fr={language === 'fr'} />}
    />
  )
}
