import { TOOL_COUNT } from '../../../data/toolKeys'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { Button } from '../../../ui/button/Button'
import '../onboarding.css'

export function WelcomeStep({ onNext }: { onNext: () => void }) {
  const { t, language, setLanguage } = useLanguage('onboarding')
  const other = language === 'fr' ? 'en' : 'fr'
  return (
    <div className="onboarding__centred">
      <p className="onboarding__wordmark" translate="no">
        Talvo
      </p>
      <h2 tabIndex={-1}>{t('onboarding.welcome.title')}</h2>
      <p>{t('onboarding.welcome.subtitle', { calculators: TOOL_COUNT })}</p>
      <Button variant="primary" className="onboarding__main" onClick={onNext}>
        {t('onboarding.welcome.cta')}
      </Button>
      <button type="button" className="onboarding__link" lang={other} onClick={() => setLanguage(other)}>
        {t('onboarding.welcome.langSwitch')}
      </button>
    </div>
  )
}
