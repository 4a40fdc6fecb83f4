import { type RetirementMonteCarloResult, successPercent } from '../../../engines/retirement/monteCarlo'
import { formatCurrency, formatNumber, formatPercent } from '../../../lib/format'
import { useLanguage } from '../../../state/language/LanguageProvider'
import '../../kit/layout/layout.css'
import { ToolLayoutSticky } from '../../kit/layout/ToolLayout'
import { Figures, MainFigure } from '../../kit/results/Figures'
import { BalanceFan } from '../../kit/simulation/BalanceFan'
import { DepletionShare } from '../../kit/simulation/DepletionShare'
import { rrifMarker } from '../charts/series'
import './probability.css'
import { PROBABILITY_TEXTS } from './texts'

/** The chosen strategy in a thousand markets: whether it lasts, what it leaves, and how far the balances spread. */
export function MarketOutcome({ outcome }: { outcome: RetirementMonteCarloResult }) {
  const { language } = useLanguage()
  const text = PROBABILITY_TEXTS[language]
  const { percentiles, medianDepletionAge } = outcome
  const horizon = percentiles.at(-1)?.age ?? 0
  const percent = formatPercent(successPercent(outcome), language, 0)
  const money = (amount: number) => formatCurrency(amount, language)
  return (
    <>
      <ToolLayoutSticky className="market-outcome">
        <MainFigure
          label={text.chosen}
          value={percent}
          aside={text.sentence(percent, formatNumber(outcome.iterations, language), horizon)}
        />
        <Figures
          figures={[
            { label: text.medianAt(horizon), tip: text.medianTip, value: money(outcome.medianEndingBalance) },
            {
              label: text.pessimisticCase,
              tip: text.pessimisticTip,
              value: money(outcome.p10EndingBalance),
            },
            {
              label: text.depletion,
              tip: text.depletionTip,
              value: medianDepletionAge === null ? text.none : String(medianDepletionAge),
              muted: medianDepletionAge === null,
              aside: <DepletionShare outcome={outcome} />,
            },
          ]}
        />
      </ToolLayoutSticky>
      <p className="tool-note">{text.reference}</p>
      <BalanceFan
        rows={percentiles}
        name={text.fanName}
        optimistic={text.optimistic}
        pessimistic={text.pessimistic}
        marker={rrifMarker(percentiles, text.rrif)}
      />
    </>
  )
}
