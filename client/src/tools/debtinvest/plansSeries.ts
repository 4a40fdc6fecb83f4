import type { ThemeKey } from '../../data/themes'
import type { Language } from '../../lib/language'
import { gainColor, twoSeriesColors } from '../../ui/chart/theme'
import type { ChartMode, DebtInvestComparison, Plan } from './calculation'
import { TEXTS } from './texts'

export interface PlanSeries {
  key: Plan
  name: string
  color: string
  width: number
  dashes?: string
  opacity: number
}

interface PlansLook {
  series: PlanSeries[]
  /** The plans whose payoff has a label, from the top one down. */
  marked: Plan[]
  /** What to say about the plan that is ahead, when two are compared. */
  ahead?: { debtsFirst: string; minimums: string }
}

/** How the plans are drawn: the one that the person chose is highlighted. */
export function plansLook(
  { method, strategy }: DebtInvestComparison,
  mode: ChartMode,
  language: Language,
  theme: ThemeKey,
): PlansLook {
  const text = TEXTS[language]
  const [first, second] = twoSeriesColors(theme)
  const plan = text[strategy]
  const isNetWorth = mode === 'netWorth'
  const debtsFirst = { key: strategy, name: plan, color: first, width: 2.5, opacity: 0.08 }
  if (method !== 'minimumOnly') {
    const investNow = { name: text.investNow, color: second, width: 2.5, dashes: '5 3', opacity: 0.06 }
    return {
      series: [
        isNetWorth ? { ...debtsFirst, name: text.debtsFirst(plan) } : { ...debtsFirst, opacity: 0.1 },
        { ...investNow, key: 'minimums' },
      ],
      marked: [strategy, 'minimums'],
      ahead: {
        debtsFirst: text.ahead(plan),
        minimums: isNetWorth ? text.investAhead : text.ahead(text.investNow),
      },
    }
  }
  const own: PlanSeries = {
    key: 'minimums',
    name: text.minimumOnly,
    color: gainColor(theme),
    width: 2.8,
    opacity: 0.12,
  }
  if (!isNetWorth) {
    return {
      series: [own, debtsFirst],
      marked: [strategy, 'minimums'],
      ahead: { debtsFirst: text.ahead(plan), minimums: text.minimumAhead },
    }
  }
  const other = { width: 1.8, dashes: '5 3', opacity: 0 }
  return {
    series: [
      own,
      { ...other, key: 'avalanche', name: text.ifPlan(text.avalanche), color: first },
      { ...other, key: 'snowball', name: text.ifPlan(text.snowball), color: second },
    ],
    marked: ['minimums'],
  }
}
