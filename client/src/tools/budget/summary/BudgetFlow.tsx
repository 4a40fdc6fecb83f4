import { parseNumberOr } from '../../../lib/parseNumberOr'
import { useTheme } from '../../../state/theme/ThemeProvider'
import { chartPalette6 } from '../../../ui/chart/theme'
import { ProportionBar } from '../../kit/results/ProportionBar'
import { type BreakdownSegment, toBreakdownSegments } from '../../kit/results/shares'
import { hasSources } from '../people'
import type { Budget } from '../useBudget'
import './summary.css'

export const sharesInWords = (segments: readonly BreakdownSegment[]) =>
  segments.map(({ label, shareText }) => `${label} ${shareText}`).join(', ')

/** Where the income comes from: the people, or one person's sources. */
function useIncomeParts({ values, totals, text }: Budget) {
  const palette = chartPalette6(useTheme().theme)
  const [first] = values.people
  if (totals.isShared) {
    return values.people.map(({ name, income, color }) => ({
      label: name,
      value: parseNumberOr(income, 0),
      color,
    }))
  }
  const sources = first && hasSources(first) ? first.sources : []
  return sources
    .map(({ label, amount }) => ({ label: label || text.source, value: parseNumberOr(amount, 0) }))
    .filter(({ value }) => value > 0)
    .map((part, place) => ({ ...part, color: palette[place % palette.length] ?? '' }))
}

/** Where the money comes from and where it goes, as two bars. */
export function BudgetFlow({ budget }: { budget: Budget }) {
  const { text, totals, money, language, segments } = budget
  const incomeParts = toBreakdownSegments(useIncomeParts(budget), money, language)
  const title = totals.surplus > 0 ? text.whereIncomeGoes : text.whereSpendingGoes
  return (
    <div className="budget-flow">
      <h4>{text.flow}</h4>
      {incomeParts.length > 1 && (
        <ProportionBar
          segments={incomeParts}
          ariaLabel={text.labelled(text.sources, sharesInWords(incomeParts))}
        />
      )}
      <ProportionBar
        segments={segments}
        size="tall"
        legend="list"
        ariaLabel={text.labelled(title, sharesInWords(segments))}
      />
    </div>
  )
}
