import { Target } from 'lucide-react'
import { formatCurrency, formatPercentText } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useSharedProfile } from '../../state/sharedProfile/sharedProfileContext'
import { useImportFlash } from '../kit/form/useImportFlash'
import { useToolForm } from '../kit/form/useToolForm'
import { ToolHeader } from '../kit/layout/ToolHeader'
import { ToolLayout } from '../kit/layout/ToolLayout'
import { RestoredBanner } from '../kit/notices/RestoredBanner'
import { SuggestionCallout } from '../kit/notices/SuggestionCallout'
import { usePortfolioAmount } from '../kit/portfolioAmounts'
import { shouldSuggest } from '../kit/suggest'
import { GOAL_FORM } from './form'
import { GoalInputs } from './GoalInputs'
import { GoalResult } from './GoalResult'
import { TEXTS } from './texts'

/** What to save each month to reach an amount in time. */
export function GoalPlanner() {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { sharedReturnRate } = useSharedProfile()
  const rate = sharedReturnRate || GOAL_FORM.rate.initial
  const form = useToolForm('goal', GOAL_FORM, { defaults: { rate }, shared: { sharedReturnRate } })
  const { values, autoSave } = form
  const currentFlash = useImportFlash()
  const rateFlash = useImportFlash()
  const invested = Math.round(usePortfolioAmount()())
  return (
    <ToolLayout
      header={
        <>
          <ToolHeader
            icon={<Target size={24} aria-hidden />}
            title={values.goalName || text.title}
            autoSave={autoSave}
          />
          {autoSave.restoredBanner && <RestoredBanner onDismiss={autoSave.dismissBanner} />}
          <div className="tool-offers">
            {invested > 0 && shouldSuggest(invested, values.current) && (
              <SuggestionCallout
                label={text.currentPortfolio}
                pillLabel={text.portfolio}
                value={<span data-ph-mask="">{formatCurrency(invested, language)}</span>}
                actionLabel={text.use}
                onAction={() => {
                  form.set('current', String(invested))
                  currentFlash.triggerImport()
                }}
              />
            )}
            {shouldSuggest(sharedReturnRate, values.rate) && (
              <SuggestionCallout
                label={text.profileReturn}
                pillLabel={text.profileReturnPill}
                value={formatPercentText(sharedReturnRate, language)}
                actionLabel={text.use}
                onAction={() => {
                  form.set('rate', sharedReturnRate)
                  rateFlash.triggerImport()
                }}
              />
            )}
          </div>
        </>
      }
      inputs={
        <GoalInputs form={form} currentRef={currentFlash.ref} rateRef={rateFlash.ref} defaultRate={rate} />
      }
      results={<GoalResult values={values} />}
    />
  )
}
