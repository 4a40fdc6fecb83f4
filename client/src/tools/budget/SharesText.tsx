import { formatPercentText } from '../../lib/format'
import type { Language } from '../../lib/language'
import { ColorDot } from './ColorDot'
import type { BudgetPerson, Splits } from './form'
import './shares.css'

interface SharesTextProps {
  people: readonly BudgetPerson[]
  splits: Splits
  language: Language
}

/** Who pays how much, in one line. */
export const SharesText = ({ people, splits, language }: SharesTextProps) => (
  <span className="budget-shares" data-ph-mask="">
    {people.map(({ id, name, color }) => (
      <span key={id}>
        <ColorDot color={color} />
        {name} {formatPercentText(splits[id] ?? '0', language)}
      </span>
    ))}
  </span>
)
