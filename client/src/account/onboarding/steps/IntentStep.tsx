import { Calculator, ChartPie, Check, Layers, type LucideIcon } from 'lucide-react'
import { useLanguage } from '../../../state/language/LanguageProvider'
import '../onboarding.css'
import { ONBOARDING_INTENTS, type OnboardingIntent } from '../stepOrder'

const ICONS: Record<OnboardingIntent, LucideIcon> = {
  calculators: Calculator,
  portfolio: ChartPie,
  both: Layers,
}

interface IntentStepProps {
  intent: OnboardingIntent
  onChoose: (intent: OnboardingIntent) => void
}

export function IntentStep({ intent, onChoose }: IntentStepProps) {
  const { t } = useLanguage('onboarding')
  return (
    <>
      <h2 tabIndex={-1}>{t('onboarding.intent.title')}</h2>
      <div className="onboarding__intents">
        {ONBOARDING_INTENTS.map((key) => {
          const Icon = ICONS[key]
          return (
            <button key={key} type="button" aria-pressed={key === intent} onClick={() => onChoose(key)}>
              <span className="onboarding__intent-icon">
                <Icon size={20} aria-hidden />
              </span>
              <span>
                <strong>{t(`onboarding.intent.${key}`)}</strong>
                <small>{t(`onboarding.intent.${key}Desc`)}</small>
              </span>
              {key === intent && <Check size={20} className="onboarding__check" aria-hidden />}
            </button>
          )
        })}
      </div>
    </>
  )
}
