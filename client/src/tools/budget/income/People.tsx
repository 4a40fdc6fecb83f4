import { Plus, UserMinus } from 'lucide-react'
import type { ReactNode } from 'react'
import { Button } from '../../../ui/button/Button'
import '../../../ui/fields/fields.css'
import { selectOnFocus } from '../../../ui/numberInput/fieldEvents'
import { passFocusOn } from '../../../ui/overlay/focus'
import type { RowId } from '../../kit/form/fields'
import { ColorDot } from '../ColorDot'
import { MAX_PEOPLE } from '../form'
import { addPerson, defaultName, hasSources, removePerson, setPerson } from '../people'
import type { Budget } from '../useBudget'
import './income.css'
import { IncomeField } from './IncomeField'
import { IncomeSources } from './IncomeSources'

const MAX_NAME = 16

interface PeopleProps {
  budget: Budget
  sourcesOf: (id: RowId) => { isOpen: boolean; setIsOpen: (isOpen: boolean) => void }
  hint: ReactNode
}

/** Who belongs to the household, and what each earns. */
export function People({ budget, sourcesOf, hint }: PeopleProps) {
  const { text, values, totals, edit, money } = budget
  return (
    <div className="budget-people">
      <div role="group" aria-label={text.people}>
        <div className="budget-people__row budget-people__heads" aria-hidden>
          <span />
          <span>{text.person}</span>
          <span>{text.income}</span>
        </div>
        {values.people.map((person, place) => (
          <div key={person.id}>
            <div className="budget-people__row">
              <ColorDot color={person.color} />
              <input
                className="tool-input"
                value={person.name}
                maxLength={MAX_NAME}
                autoComplete="off"
                aria-label={text.personName}
                onFocus={selectOnFocus}
                onChange={({ target }) => edit((now) => setPerson(now, person.id, { name: target.value }))}
                onBlur={() => {
                  if (person.name.trim() === '') {
                    edit((now) => setPerson(now, person.id, { name: defaultName(place) }))
                  }
                }}
              />
              <IncomeField budget={budget} person={person} {...sourcesOf(person.id)} />
              <Button
                iconOnly
                title={text.removePerson(person.name)}
                aria-label={text.removePerson(person.name)}
                onClick={() => {
                  passFocusOn()
                  edit((now) => removePerson(now, person.id))
                }}
              >
                <UserMinus size={16} aria-hidden />
              </Button>
            </div>
            {hasSources(person) && sourcesOf(person.id).isOpen && (
              <IncomeSources budget={budget} person={person} />
            )}
          </div>
        ))}
      </div>
      <div className="budget-people__foot">
        {values.people.length < MAX_PEOPLE && (
          <Button
            variant="dashed"
            size="sm"
            onClick={() => {
              if (values.people.length === MAX_PEOPLE - 1) passFocusOn()
              edit(addPerson)
            }}
          >
            <Plus size={14} aria-hidden />
            {text.addPerson}
          </Button>
        )}
        <span data-ph-mask="">
          {text.labelled(text.total, '')}
          <strong>{money(totals.income)}</strong>
          {text.perMonth}
        </span>
      </div>
      {hint && (
        <div className="budget-people__hint" data-ph-mask="words">
          {hint}
        </div>
      )}
    </div>
  )
}
