import { useLanguage } from '../../../state/language/LanguageProvider'
import '../../../ui/fields/fields.css'
import { CustomSelect } from '../../../ui/select/CustomSelect'
import '../onboarding.css'
import { REFERRAL_SOURCES } from '../stepOrder'
import type { OnboardingFlow } from '../useOnboardingFlow'

export function AttributionStep({ flow }: { flow: OnboardingFlow }) {
  const { t } = useLanguage('onboarding')
  const { referralSource } = flow
  return (
    <>
      <h2 tabIndex={-1}>{t('onboarding.attribution.title')}</h2>
      <p>{t('onboarding.attribution.optional')}</p>
      <div className="onboarding__source">
        <CustomSelect
          ariaLabel={t('onboarding.attribution.title')}
          dropdownMinWidth={280}
          value={referralSource}
          onChange={(value) => flow.chooseReferralSource(REFERRAL_SOURCES.find((s) => s === value) ?? '')}
        >
          <option value="">{t('onboarding.attribution.placeholder')}</option>
          {REFERRAL_SOURCES.map((source) => (
            <option key={source} value={source}>
              {t(`onboarding.attribution.${source}`)}
            </option>
          ))}
        </CustomSelect>
        {referralSource === 'other' && (
          <input
            type="text"
            className="tool-input"
            aria-label={t('onboarding.attribution.other')}
            placeholder={t('onboarding.attribution.otherPlaceholder')}
            maxLength={200}
            value={flow.otherSource}
            onChange={(event) => flow.setOtherSource(event.target.value)}
          />
        )}
      </div>
    </>
  )
}
