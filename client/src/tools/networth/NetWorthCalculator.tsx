import { ChartLine } from 'lucide-react'
import { useEffect, useEffectEvent } from 'react'
import { parseAmount } from '../../lib/parseAmount'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useSharedProfile } from '../../state/sharedProfile/sharedProfileContext'
import { StepLabel } from '../../ui/panes/StepLabel'
import { type ToolForm, useToolForm } from '../kit/form/useToolForm'
import { ToolHeader } from '../kit/layout/ToolHeader'
import { ToolLayout } from '../kit/layout/ToolLayout'
import { PortfolioOffer } from '../kit/notices/PortfolioOffer'
import { NET_WORTH_FORM } from './form'
import { NetWorthResult } from './NetWorthResult'
import { NetWorthSide } from './NetWorthSide'
import { TEXTS } from './texts'

/** At the first visit, fills in the cash that the person has entered elsewhere. */
function useKnownCash({ wasFreshVisit, values, prepare }: ToolForm<typeof NET_WORTH_FORM>) {
  const { emergencyCash } = useSharedProfile()
  const fillIn = useEffectEvent(() => {
    if (values.cash === '' && parseAmount(emergencyCash) > 0) prepare({ cash: emergencyCash })
  })
  useEffect(() => {
    if (wasFreshVisit) fillIn()
  }, [wasFreshVisit])
}

/** What somebody owns, less what they owe. */
export function NetWorthCalculator() {
  const { language, t } = useLanguage()
  const text = TEXTS[language]
  const form = useToolForm('networth', NET_WORTH_FORM)
  useKnownCash(form)
  const investments = form.field('investments')
  return (
    <ToolLayout
      header={
        <ToolHeader
          icon={<ChartLine size={24} aria-hidden />}
          title={t('tools.networth')}
          autoSave={form.autoSave}
          offers={
            <PortfolioOffer
              // A difference of cents isn't worth a suggestion.
              field={{ ...investments, value: String(Math.round(parseAmount(investments.value))) }}
              label={text.portfolioOffer}
              pillLabel={text.portfolio}
            />
          }
        />
      }
      inputs={
        <>
          <StepLabel num="01" title={text.assetsStep} caption={text.assetsCaption} />
          <NetWorthSide side="assets" form={form} />
          <StepLabel num="02" title={text.debtsStep} caption={text.debtsCaption} />
          <NetWorthSide side="debts" form={form} />
        </>
      }
      results={<NetWorthResult values={form.values} />}
    />
  )
}
