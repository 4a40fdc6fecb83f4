import type { DrawdownInputs, DrawdownResult } from '../../engines/retirement/drawdown/types'
import { formatCurrency } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import '../kit/layout/layout.css'
import { Figures } from '../kit/results/Figures'
import { IncomeSection } from './charts/ScheduleCharts'
import { netSpendingTip } from './netSpendingTip'
import { StrategyStatus } from './StrategyStatus'
import { TEXTS } from './texts'

interface SimpleResultProps {
  untilAge: DrawdownInputs['untilAge']
  plan: DrawdownResult
  isInTodaysDollars: boolean
}

/** Tells whether the money lasts with the chosen strategy, and its main figures. */
export function SimpleResult({ untilAge, plan, isInTodaysDollars }: SimpleResultProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { exhaustionAge, schedule } = plan
  const money = (amount: number) => formatCurrency(amount, language)
  return (
    <>
      <StrategyStatus untilAge={untilAge} plan={plan} />
      <Figures
        isSpoken
        figures={[
          exhaustionAge === null
            ? { label: text.exhaustionAge, value: text.lasts, color: 'var(--accent-green)' }
            : { label: text.exhaustionAge, value: String(exhaustionAge) },
          {
            label: text.endingBalance,
            value: money(plan.endingBalance),
            aside: (isInTodaysDollars ? text.atAgeToday : text.atAgeFuture)(untilAge),
          },
          { label: text.lifetimeTax, value: money(plan.totalLifetimeTax) },
          { label: text.netSpending, tip: netSpendingTip(language), value: money(plan.netLifetimeSpending) },
        ]}
      />
      <IncomeSection schedule={schedule} />
      <p className="tool-note">{text.footnote}</p>
    </>
  )
}
