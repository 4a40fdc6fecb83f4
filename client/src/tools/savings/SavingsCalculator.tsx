import { PiggyBank } from 'lucide-react'
import { formatPercentText } from '../../lib/format'
import { parseNumberOr } from '../../lib/parseNumberOr'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useSharedProfile } from '../../state/sharedProfile/sharedProfileContext'
import { useToolForm } from '../kit/form/useToolForm'
import { ToolHeader } from '../kit/layout/ToolHeader'
import { ToolLayout } from '../kit/layout/ToolLayout'
import { ValueOffer } from '../kit/notices/ValueOffer'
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
          <div className="tool-offers">
            <ValueOffer
              field={form.field('rate')}
              value={sharedReturnRate}
              shown={formatPercentText(sharedReturnRate, language)}
              label={text.profileReturn}
              pillLabel={text.profileReturnPill}
            />
            <ValueOffer
              field={form.field('inflationRate')}
              value={sharedInflationRate}
              shown={formatPercentText(sharedInflationRate, language)}
              label={text.profileInflation}
              pillLabel={text.profileInflationPill}
            />
          </div>
        </>
      }
      inputs={<SavingsInputs form={form} onOpenRegistered={onOpenRegistered} />}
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
