import { Check } from 'lucide-react'
import type { CSSProperties } from 'react'
import { THEME_KEYS, THEMES } from '../../../data/themes'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { useTheme } from '../../../state/theme/ThemeProvider'
import { Button } from '../../../ui/button/Button'
import '../onboarding.css'
import type { OnboardingIntent } from '../stepOrder'

const LABELS = { calculators: 'ctaCalc', portfolio: 'ctaPort', both: 'ctaDash' } as const

export function LaunchStep({ intent, onLaunch }: { intent: OnboardingIntent; onLaunch: () => void }) {
  const { t, language } = useLanguage('onboarding')
  const { theme, setTheme } = useTheme()
  return (
    <div className="onboarding__centred">
      <h2 tabIndex={-1}>{t('onboarding.launch.themeLabel')}</h2>
      <div className="onboarding__themes">
        {THEME_KEYS.map((key) => {
          const { label, background, accent } = THEMES[key]
          return (
            <button
              key={key}
              type="button"
              aria-label={label[language]}
              aria-pressed={key === theme}
              style={{ '--theme-background': background, '--theme-accent': accent } as CSSProperties}
              onClick={() => setTheme(key)}
            >
              {key === theme && <Check size={18} aria-hidden />}
            </button>
          )
        })}
      </div>
      <Button variant="primary" className="onboarding__main" onClick={onLaunch}>
        {t(`onboarding.launch.${LABELS[intent]}`)}
      </Button>
    </div>
  )
}
