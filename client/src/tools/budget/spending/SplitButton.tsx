import { ChevronRight } from 'lucide-react'
import { formatPercentText } from '../../../lib/format'
import { SplitTotal } from '../ShareFields'
import { SharesText } from '../SharesText'
import type { BudgetCategory } from '../form'
import { effectiveSplit } from '../lines'
import { idsOf, isSplitComplete, splitTotal } from '../splits'
import { percentText, splitRuleLabel, splitTotalText } from '../texts'
import type { Budget } from '../useBudget'
import './splitButton.css'

interface SplitButtonProps {
  budget: Budget
  line: BudgetCategory
  onOpen: (anchor: Element) => void
}

/** Tells who pays a line, and opens the sheet where that is changed. */
export function SplitButton({ budget, line, onOpen }: SplitButtonProps) {
  const { text, language, values, lineName } = budget
  const { people, splitRule } = values
  const total = splitTotal(effectiveSplit(values, line), idsOf(people))
  const isOff = !isSplitComplete(total)
  const rule = splitRuleLabel(splitRule, language)
  const shares = people.map(
    ({ id, name }) => `${name} ${formatPercentText(line.splits[id] ?? '0', language)}`,
  )
  const words = [
    text.labelled(text.changeSplit, lineName(line) || text.category),
    ...(line.own ? shares : [rule]),
    ...(isOff ? [splitTotalText(total, language)] : []),
  ]
  return (
    <button
      type="button"
      className="budget-split-button"
      data-own={line.own}
      data-off={isOff}
      aria-haspopup="dialog"
      aria-label={words.join(', ')}
      onClick={(event) => onOpen(event.currentTarget)}
    >
      <span>
        {line.own ? <SharesText people={people} splits={line.splits} language={language} /> : rule}
        {isOff && (
          <>
            <strong>{percentText(total, language)}</strong>
            <SplitTotal total={total} language={language} />
          </>
        )}
      </span>
      <ChevronRight size={14} aria-hidden />
    </button>
  )
}
