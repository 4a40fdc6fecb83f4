import { AdmNoticePill } from '../../../blocks/automatedDecision/AdmNoticePill'
import { STRATEGY_NAMES } from '../../../engines/retirement/drawdown/strategies'
import {
  DRAWDOWN_STRATEGY_KEYS,
  type DrawdownScheduleRow,
  type DrawdownStrategy,
} from '../../../engines/retirement/drawdown/types'
import { successPercent } from '../../../engines/retirement/monteCarlo'
import { formatPercent } from '../../../lib/format'
import { useLanguage } from '../../../state/language/LanguageProvider'
import '../../../ui/fields/cells.css'
import '../../../ui/surface/surface.css'
import { InfoTip } from '../../../ui/tooltip/InfoTip'
import type { ToolField } from '../../kit/form/useToolForm'
import '../../kit/layout/layout.css'
import { ToolEmptyState } from '../../kit/layout/ToolEmptyState'
import { VolatilityField } from '../../kit/simulation/VolatilityField'
import { BalancesSection, IncomeSection } from '../charts/ScheduleCharts'
import { strategyTooltip } from '../strategyTooltip'
import { MarketOutcome } from './MarketOutcome'
import type { StrategyOutcomes } from './monteCarloAllStrategies'
import './probability.css'
import { PROBABILITY_TEXTS } from './texts'

interface DrawdownProbabilityPanelProps {
  /** The result of `useMarketOutcomes`. */
  outcomes: StrategyOutcomes | null | undefined
  strategy: DrawdownStrategy
  volatility: ToolField
  /** The chosen strategy's years, with the expected return in each of them. */
  schedule: readonly DrawdownScheduleRow[]
}

/** How likely the plan is to last when markets rise and fall. */
export function DrawdownProbabilityPanel(props: DrawdownProbabilityPanelProps) {
  const { outcomes, strategy, volatility, schedule } = props
  const { language } = useLanguage()
  const text = PROBABILITY_TEXTS[language]
  return (
    <>
      <div className="tool-fields market-volatility">
        <VolatilityField field={volatility} />
      </div>
      {outcomes === null && (
        <ToolEmptyState
          message={
            <>
              <strong>{text.nothing}</strong>
              <br />
              {text.nothingText}
            </>
          }
        />
      )}
      {outcomes && (
        <>
          <StrategyOdds outcomes={outcomes} strategy={strategy} />
          <MarketOutcome outcome={outcomes[strategy]} />
          <IncomeSection schedule={schedule} />
          <BalancesSection schedule={schedule} />
          <p className="tool-note">{text.closing}</p>
        </>
      )}
    </>
  )
}

type StrategyOddsProps = { outcomes: StrategyOutcomes; strategy: DrawdownStrategy }

/** In how many of the simulated markets each strategy lasts. */
function StrategyOdds({ outcomes, strategy }: StrategyOddsProps) {
  const { language } = useLanguage()
  const text = PROBABILITY_TEXTS[language]
  return (
    <section className="strategy-odds">
      <h3>{text.byStrategy}</h3>
      <ul>
        {DRAWDOWN_STRATEGY_KEYS.map((key) => {
          const percent = successPercent(outcomes[key])
          return (
            <li key={key} className="surface-flat" data-chosen={key === strategy}>
              <span>
                {STRATEGY_NAMES[key][language]}{' '}
                <InfoTip text={strategyTooltip(key, language)} focusable={false} />
              </span>
              <strong data-ph-mask="">{formatPercent(percent, language, 0)}</strong>
              <span className="strategy-odds__bar" style={{ '--share': `${percent}%` }} data-ph-mask="" />
            </li>
          )
        })}
      </ul>
      <p className="tool-note">{text.byStrategyNote}</p>
      <AdmNoticePill system="drawdown" />
    </section>
  )
}
