import { PiggyBank } from 'lucide-react'
import { parseNumberOr } from '../../lib/parseNumberOr'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useCalculation } from '../kit/calculation/useCalculation'
import { useToolForm } from '../kit/form/useToolForm'
import '../kit/layout/layout.css'
import { ToolHeader } from '../kit/layout/ToolHeader'
import { ToolLayout } from '../kit/layout/ToolLayout'
import { ProfileRateOffer } from '../kit/notices/ProfileRateOffer'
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
  const form = useToolForm('savings', SAVINGS_FORM)
  const { values, autoSave } = form
  const input = {
    initial: parseNumberOr(values.initial, 0),
    monthly: parseNumberOr(values.monthly, 0),
    ratePercent: parseNumberOr(values.rate, 0),
    years: parseNumberOr(values.years, 0),
    inflationPercent: parseNumberOr(values.inflationRate, 0),
  }
  const { result: projection = null } = useCalculation(projectSavings, input)
  return (
    <ToolLayout
      header={
        <ToolHeader
          icon={<PiggyBank size={24} aria-hidden />}
          title={t('tools.savings')}
          subtitle={text.subtitle}
          autoSave={autoSave}
          offers={
            <>
              <ProfileRateOffer rate="return" field={form.field('rate')} />
              <ProfileRateOffer rate="inflation" field={form.field('inflationRate')} />
            </>
          }
        />
      }
      inputs={<SavingsInputs form={form} onOpenRegistered={onOpenRegistered} />}
      results={
        <SavingsResult
          values={values}
          hasAmount={input.initial > 0 || input.monthly > 0}
          projection={projection}
        />
      }
    />
  )
}
