import { useId, useState } from 'react'
import { BREAKPOINTS } from '../../../lib/breakpoints'
import { useMedia } from '../../../lib/mediaQuery'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { useTexts } from '../../../state/language/useTexts'
import { TabSelector } from '../../../ui/tabs/TabSelector'
import type { OnboardingIntent } from '../stepOrder'
import './preview.css'
import { CalculatorsSample, PortfolioSample } from './samples'
import { SAMPLE_TOOL_NAMES } from './sampleToolNames'

const TOOL_CHIPS = [
  ['🏠', 'mortgage'],
  ['💰', 'savings'],
  ['📊', 'budget'],
  ['💳', 'debt'],
] as const

function CalculatorsText() {
  const { t } = useLanguage('onboarding')
  const names = useTexts(SAMPLE_TOOL_NAMES)
  return (
    <>
      <h2 tabIndex={-1}>{t('onboarding.preview.calcTitle')}</h2>
      <p>{t('onboarding.preview.calcDesc')}</p>
      <ul className="onboarding-preview__chips">
        {TOOL_CHIPS.map(([sign, tool]) => (
          <li key={tool}>{`${sign} ${names[tool]}`}</li>
        ))}
      </ul>
    </>
  )
}

function PortfolioText() {
  const { t } = useLanguage('onboarding')
  return (
    <>
      <h2 tabIndex={-1}>{t('onboarding.preview.portTitle')}</h2>
      <p>{t('onboarding.preview.portDesc')}</p>
      <ul className="onboarding-preview__chips">
        <li>{t('onboarding.preview.sectorExposure')}</li>
        <li>{t('onboarding.preview.dividendCalendar')}</li>
        <li>{t('onboarding.preview.projections')}</li>
      </ul>
      <p className="onboarding-preview__note">{t('onboarding.preview.safetyNote')}</p>
    </>
  )
}

/** Shows what the person will find after the choice that they made. */
export function PreviewStep({ intent }: { intent: OnboardingIntent }) {
  const { t } = useLanguage('onboarding')
  const [tab, setTab] = useState<'calculators' | 'portfolio'>('calculators')
  const isWide = useMedia(`(min-width: ${BREAKPOINTS.phone}px)`)
  const id = useId()
  const hasTabs = intent === 'both'
  const shown = hasTabs ? tab : intent
  const isPortfolio = shown === 'portfolio'
  const panel = hasTabs && { role: 'tabpanel', id: `${id}-panel`, 'aria-labelledby': `${id}-tab-${tab}` }
  return (
    <>
      {hasTabs && (
        <TabSelector
          ariaLabel={t('onboarding.intent.title')}
          className="onboarding-preview__tabs"
          idBase={`${id}-tab`}
          controls={`${id}-panel`}
          flipOnActiveClick={false}
          value={tab}
          onChange={setTab}
          options={[
            { key: 'calculators', label: t('onboarding.preview.tabCalc') },
            { key: 'portfolio', label: t('onboarding.preview.tabPort') },
          ]}
        />
      )}
      <div {...panel} className="onboarding-preview" data-columns={isWide}>
        <div>{isPortfolio ? <PortfolioText /> : <CalculatorsText />}</div>
        {isPortfolio ? <PortfolioSample /> : <CalculatorsSample />}
      </div>
    </>
  )
}
