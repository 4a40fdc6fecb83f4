import { simulateAllStrategies } from '../../../engines/retirement/drawdown/simulateDrawdown'
import { STRATEGY_NAMES } from '../../../engines/retirement/drawdown/strategies'
import type { DrawdownInputs } from '../../../engines/retirement/drawdown/types'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { useCalculation } from '../../kit/calculation/useCalculation'
import '../../kit/layout/layout.css'
import { BalancesSection, IncomeSection } from '../charts/ScheduleCharts'
import { StrategyStatus } from '../StrategyStatus'
import { AgeScenarios } from './AgeScenarios'
import { ComparisonGrid } from './ComparisonGrid'
import { ageScenarios, equivalentPairs, runningOutSooner } from './comparison'
import { ScheduleTable } from './ScheduleTable'
import './summary.css'
import { SUMMARY_TEXTS } from './texts'

interface DrawdownStrategySummaryProps {
  inputs: DrawdownInputs
  profileAge: number | undefined
}

/** The three strategies side by side, and the chosen one year by year. */
export function DrawdownStrategySummary({ inputs, profileAge }: DrawdownStrategySummaryProps) {
  const { language } = useLanguage()
  const text = SUMMARY_TEXTS[language]
  const { strategy, untilAge, ...plan } = inputs
  const { result: results } = useCalculation(simulateAllStrategies, { ...plan, untilAge })
  const { result: scenarios = [] } = useCalculation(ageScenarios, { inputs, profileAge })
  if (!results) return null
  const name = STRATEGY_NAMES[strategy][language]
  const sooner = runningOutSooner(results, strategy, untilAge)
  const pairs = equivalentPairs(results)
  const { schedule } = results[strategy]
  return (
    <>
      <StrategyStatus untilAge={untilAge} plan={results[strategy]} />
      {sooner.length > 0 && (
        <p className="tool-note" data-ph-mask="words">
          {sooner
            .map(({ strategy: key, exhaustionAge }) =>
              text.runsOut(STRATEGY_NAMES[key][language], exhaustionAge),
            )
            .join(' ')}
        </p>
      )}
      <p className="tool-note">{text.priorities}</p>
      {pairs.length > 0 && (
        <div className="tool-aside">
          <p>
            <strong>≡ {text.equivalent}</strong>
            {language === 'fr' ? '\u00a0: ' : ': '}
            {pairs.map((pair) => pair.map((key) => STRATEGY_NAMES[key][language]).join(' + ')).join('; ')}.{' '}
            <small>{pairs.flat().includes('tfsa-last') ? text.wouldDiverge : text.wouldDivergeAbove}</small>
          </p>
        </div>
      )}
      <ComparisonGrid results={results} chosen={strategy} />
      <p className="tool-note">{text.commonOrderings}</p>
      <h3 className="summary-part">
        {text.yearByYear} — {name}
      </h3>
      <p className="tool-note">{text.selectedOnly(name)}</p>
      <IncomeSection schedule={schedule} isSilent />
      <BalancesSection schedule={schedule} />
      <ScheduleTable schedule={schedule} />
      {scenarios.length > 0 && (
        <AgeScenarios scenarios={scenarios} retirementAge={inputs.currentAge} strategyName={name} />
      )}
    </>
  )
}
