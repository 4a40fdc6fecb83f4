import { Check, Info } from 'lucide-react'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { Button } from '../../../ui/button/Button'
import '../onboarding.css'
import type { ExampleState } from '../useExampleHolding'

const LABELS = { ready: 'addExample', failed: 'addExample', adding: 'adding', added: 'added' } as const

interface TryItStepProps {
  state: ExampleState
  onAdd: () => void
  onSkip: () => void
}

export function TryItStep({ state, onAdd, onSkip }: TryItStepProps) {
  const { t } = useLanguage('onboarding')
  const isAdded = state === 'added'
  return (
    <>
      <h2 tabIndex={-1}>{t('onboarding.tryIt.title')}</h2>
      <p>{t('onboarding.tryIt.subtitle')}</p>
      <div className="onboarding__example">
        <strong translate="no">XIU.TO — iShares S&amp;P/TSX 60 Index ETF</strong>
        <p>{t('onboarding.tryIt.xiuDesc')}</p>
      </div>
      <Button
        variant={isAdded ? 'save' : 'primary'}
        className="onboarding__main"
        data-added={isAdded}
        disabled={isAdded || state === 'adding'}
        onClick={onAdd}
      >
        {isAdded && <Check size={16} aria-hidden />}
        {t(`onboarding.tryIt.${LABELS[state]}`)}
      </Button>
      <div role="status">
        {isAdded && (
          <>
            <p>{t('onboarding.tryIt.addedDesc')}</p>
            <p className="onboarding__demo">
              <Info size={16} aria-hidden />
              {t('onboarding.tryIt.demoNote')}
            </p>
          </>
        )}
        {state === 'failed' && <p className="onboarding__error">{t('onboarding.tryIt.error')}</p>}
      </div>
      <button type="button" className="onboarding__link" onClick={onSkip}>
        {t('onboarding.tryIt.skip')}
      </button>
    </>
  )
}
