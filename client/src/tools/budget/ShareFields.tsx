import type { ReactNode } from 'react'
import type { Language } from '../../lib/language'
import { PctInput } from '../../ui/percentInput/PctInput'
import { ColorDot } from './ColorDot'
import type { Splits } from './form'
import './shares.css'
import { idsOf, isSplitComplete, shareOf, splitTotal } from './splits'
import { splitTotalText } from './texts'
import type { Budget } from './useBudget'

export const SplitTotal = ({ total, language }: { total: number; language: Language }) => (
  <span className="budget-split-total" data-off={!isSplitComplete(total)}>
    {splitTotalText(total, language)}
  </span>
)

interface ShareFieldsProps {
  budget: Budget
  splits: Splits
  /** What is shared, for screen readers. */
  name: string
  /** The amount that is shared, in dollars. With it, each person's part is shown in dollars too. */
  amount?: number
  onShare: (personId: string, typed: string) => void
  /** Further actions, shown below the shares. */
  children: ReactNode
}

/** The share of each person, to be typed. */
export function ShareFields({ budget, splits, name, amount, onShare, children }: ShareFieldsProps) {
  const { values, text, money, language } = budget
  const { people } = values
  const total = splitTotal(splits, idsOf(people))
  return (
    <div className="budget-share-fields">
      {people.map((person) => {
        const id = String(person.id)
        return (
          <div key={id} className="budget-share-fields__row">
            <ColorDot color={person.color} />
            <span className="budget-share-fields__name" data-ph-mask="words">
              {person.name}
            </span>
            <PctInput
              value={splits[id] ?? ''}
              onChange={(typed) => onShare(id, typed)}
              min={0}
              max={100}
              step={5}
              ariaLabel={text.labelled(`${person.name}\u00a0%`, name)}
              validationRule={{ type: 'percent-rate', min: 0, max: 100, allowClamp: true }}
            />
            {amount !== undefined && (
              <span className="budget-share-fields__amount" data-ph-mask="">
                {money((amount * shareOf(splits, id)) / 100)}
                {/* As wide as the whole amount, so that the fields don't move while somebody types. */}
                <span aria-hidden>{money(amount)}</span>
              </span>
            )}
          </div>
        )
      })}
      {(people.length > 2 || !isSplitComplete(total)) && (
        <p role="status">
          <SplitTotal total={total} language={language} />
        </p>
      )}
      <div className="budget-share-fields__actions">{children}</div>
    </div>
  )
}
