import { PiggyBank } from 'lucide-react'
import { formatPercentText } from '../../lib/format'
import { parseNumberOr } from '../../lib/parseNumberOr'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useSharedProfile } from '../../state/sharedProfile/sharedProfileContext'
import { useImportFlash } from '../kit/form/useImportFlash'
import { useToolForm } from '../kit/form/useToolForm'
import { ToolHeader } from '../kit/layout/ToolHeader'
import { ToolLayout } from '../kit/layout/ToolLayout'
import { RestoredBanner } from '../kit/notices/RestoredBanner'
import { SuggestionCallout } from '../kit/notices/SuggestionCallout'
import { shouldSuggest } from '../kit/suggest'
import type { ToolScreenProps } from '../kit/toolScreen'
import { projectSavings } from './calculation'
import { SAVINGS_FORM } from './form'
import { SavingsInputs } from './SavingsInputs'
import { SavingsResult } from './SavingsResult'
import { TEXTS } from './texts'

/** What regular saving grows to. */
export function SavingsCalculator({ onOpenRegistered }: ToolScreenProps) {
  const { t, language } = useLanguage()
  const text = TEXTS[language]
  const { sharedReturnRate, sharedInflationRate } = useSharedProfile()
  const form = useToolForm('savings', SAVINGS_FORM)
  const { values, autoSave } = form
  const rateFlash = useImportFlash()
  const inflationFlash = useImportFlash()

  const input = {
    initial: parseNumberOr(values.initial, 0),
    monthly: parseNumberOr(values.monthly, 0),
    ratePercent: parseNumberOr(values.rate, 0),
    years: parseNumberOr(values.years, 0),
    inflationPercent: parseNumberOr(values.inflationRate, 0),
  }
  return (
    <ToolLayout
      header={
        <>
          <ToolHeader
            icon={<PiggyBank size={24} aria-hidden />}
            title={t('tools.savings')}
            subtitle={text.subtitle}
            autoSave={autoSave}
          />
          {autoSave.restoredBanner && <RestoredBanner onDismiss={autoSave.dismissBanner} />}
          <div className="tool-offers">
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
            {shouldSuggest(sharedInflationRate, values.inflationRate) && (
              <SuggestionCallout
                label={text.profileInflation}
                pillLabel={text.profileInflationPill}
                value={formatPercentText(sharedInflationRate, language)}
                actionLabel={text.use}
                onAction={() => {
                  form.set('inflationRate', sharedInflationRate)
                  inflationFlash.triggerImport()
                }}
              />
            )}
          </div>
        </>
      }
      inputs={
        <SavingsInputs
          form={form}
          rateRef={rateFlash.ref}
          inflationRef={inflationFlash.ref}
          onOpenRegistered={onOpenRegistered}
        />
      }
      results={
        <SavingsResult
          values={values}
          hasAmount={input.initial > 0 || input.monthly > 0}
          projection={projectSavings(input)}
        />
      }
    />
  )
}
