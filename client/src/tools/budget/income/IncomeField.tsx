import { ListPlus, ListTree } from 'lucide-react'
import { Button } from '../../../ui/button/Button'
import { NumberInput } from '../../../ui/numberInput/NumberInput'
import type { BudgetPerson } from '../form'
import { freshId } from '../form'
import { hasSources, initialIncomeSources, setPerson } from '../people'
import type { Budget } from '../useBudget'
import './income.css'
import { sourceFieldId, sourcesButtonId } from './ids'

interface IncomeFieldProps {
  budget: Budget
  person: BudgetPerson
  /** Whether the list of the person's sources is open. */
  isOpen: boolean
  setIsOpen: (isOpen: boolean) => void
}

/** A person's income, and the button that divides it. */
export function IncomeField({ budget, person, isOpen, setIsOpen }: IncomeFieldProps) {
  const { text, edit, values, totals, focusNext } = budget
  const { id, name, income, sources } = person
  const isDivided = hasSources(person)

  const start = () => {
    const newId = freshId(values)
    const started = initialIncomeSources(income, text.employment, newId)
    edit((now) => setPerson(now, id, { sources: started }))
    setIsOpen(true)
    focusNext(sourceFieldId(Number(newId) + 1))
  }
  const ofPerson = totals.isShared ? text.labelled(text.sources, name) : text.sources
  const label = isDivided
    ? `${ofPerson} (${sources.length})`
    : totals.isShared
      ? text.splitIncomeOf(name)
      : text.splitIncome
  return (
    <div className="budget-income">
      <NumberInput
        value={income}
        onChange={(typed) => edit((now) => setPerson(now, id, { income: typed }))}
        ariaLabel={totals.isShared ? text.labelled(text.income, name) : undefined}
        placeholder={text.incomePlaceholder}
        suffix="$"
        clearable
        defaultValue=""
        readOnly={isDivided}
        validationRule={{ type: 'currency', allowClamp: true }}
      />
      <Button
        id={sourcesButtonId(id)}
        iconOnly
        title={label}
        aria-label={label}
        aria-expanded={isDivided ? isOpen : undefined}
        active={isDivided && isOpen}
        onClick={() => (isDivided ? setIsOpen(!isOpen) : start())}
      >
        {isDivided ? <ListTree size={16} aria-hidden /> : <ListPlus size={16} aria-hidden />}
        {isDivided && (
          <span className="budget-income__count" aria-hidden>
            {sources.length}
          </span>
        )}
      </Button>
    </div>
  )
}
