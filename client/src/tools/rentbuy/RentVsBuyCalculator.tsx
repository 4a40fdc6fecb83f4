import { KeyRound } from 'lucide-react'
import { useEffect, useState } from 'react'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useSharedProfile } from '../../state/sharedProfile/sharedProfileContext'
import { useSeriesToggle } from '../../ui/chart/useSeriesToggle'
import '../../ui/fields/cells.css'
import { useCalculation } from '../kit/calculation/useCalculation'
import { useToolForm } from '../kit/form/useToolForm'
import { ToolHeader } from '../kit/layout/ToolHeader'
import { ToolLayout } from '../kit/layout/ToolLayout'
import type { ToolScreenProps } from '../kit/toolScreen'
import { HIDDEN_AT_FIRST } from './areaSeries'
import { rentBuyAssumptionsText } from './assumptions'
import { BuyInputs } from './BuyInputs'
import { computeRentVsBuy, RENT_BUY_SCENARIOS } from './calculation'
import { defaultsFrom, migrateRentBuy, RENTBUY_FORM, rentBuyInput } from './form'
import { MarketInputs } from './MarketInputs'
import { RentalSection } from './RentalSection'
import { RentBuyResults, type RentBuyView } from './RentBuyResults'
import { RentInputs } from './RentInputs'
import './rentbuy.css'
import { RESULT_TEXTS } from './resultTexts'
import { ScenarioCards } from './ScenarioCards'
import { SellingCosts } from './SellingCosts'
import { BuySummary, RentSummary } from './Summaries'
import { TEXTS } from './texts'
import { useProfileRate } from './useProfileRate'

/** No window is this wide, so the sections always stand one below the other. */
const NEVER_PX = 99_999

/** Compares owning a home with renting: which leaves a person richer, and from which year on. */
export function RentVsBuyCalculator({ onFooterInfoChange }: ToolScreenProps) {
  const { t, language } = useLanguage()
  const profile = useSharedProfile()
  const { sharedReturnRate, sharedInflationRate } = profile
  const form = useToolForm('rentbuy', RENTBUY_FORM, {
    defaults: defaultsFrom(profile),
    shared: { sharedReturnRate, sharedInflationRate },
    migrate: migrateRentBuy,
  })
  const investReturn = useProfileRate(form, 'investReturn', {
    known: sharedReturnRate,
    save: profile.setSharedReturnRate,
  })
  const inflation = useProfileRate(form, 'inflation', {
    known: sharedInflationRate,
    save: profile.setSharedInflationRate,
  })
  const [typedIncome, setTypedIncome] = useState('')
  const [view, setView] = useState<RentBuyView>('default')
  const toggle = useSeriesToggle(HIDDEN_AT_FIRST)

  const { values } = form
  const input = rentBuyInput(values, profile, typedIncome)
  const { result } = useCalculation(computeRentVsBuy, input)

  const assumptions = rentBuyAssumptionsText(input, language)
  const warnings = (result?.warnings ?? [])
    .map((warning) => RESULT_TEXTS[language].warnings[warning])
    .join('\n')
  useEffect(() => {
    onFooterInfoChange?.({ assumptions, warnings: warnings.split('\n').filter(Boolean) })
  }, [onFooterInfoChange, assumptions, warnings])

  if (!result) return null
  const sums = { input, result }
  return (
    <ToolLayout
      twoColBreakpoint={NEVER_PX}
      stickyInputs={false}
      header={
        <ToolHeader
          icon={<KeyRound size={24} aria-hidden />}
          title={t('tools.rentbuy')}
          autoSave={form.autoSave}
        />
      }
      inputs={
        <>
          <ScenarioCards field={form.field('scenario')} />
          <section className="rentbuy-section">
            <MarketInputs
              form={form}
              investReturn={{ field: investReturn, known: sharedReturnRate }}
              inflation={{ field: inflation, known: sharedInflationRate }}
            />
          </section>
          <section className="rentbuy-section">
            <BuyInputs form={form} lttComputed={result.lttComputed} />
            {values.scenario === 'B' && (
              <RentalSection
                {...sums}
                form={form}
                typedIncome={typedIncome}
                setTypedIncome={setTypedIncome}
              />
            )}
            {RENT_BUY_SCENARIOS[values.scenario].ownerMode && (
              <div className="tool-fields">
                <SellingCosts form={form} tip={TEXTS[language].ownerSellingCostsTip} />
              </div>
            )}
            <BuySummary {...sums} values={values} />
          </section>
          <section className="rentbuy-section">
            <RentInputs form={form} />
            <RentSummary {...sums} />
          </section>
        </>
      }
      results={<RentBuyResults {...sums} view={view} setView={setView} toggle={toggle} />}
    />
  )
}
