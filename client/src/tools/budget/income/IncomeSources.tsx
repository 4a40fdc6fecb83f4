import { Trash2 } from 'lucide-react'
import { Button } from '../../../ui/button/Button'
import { NumberInput } from '../../../ui/numberInput/NumberInput'
import { NameInput } from '../../kit/form/NameInput'
import { type BudgetPerson, freshId, type IncomeSource } from '../form'
import { removeIncomeSource, setPerson } from '../people'
import type { Budget } from '../useBudget'
import './income.css'
import { sourceFieldId, sourcesButtonId } from './ids'

const MAX_LABEL = 32

/** The sources that a person's income consists of. */
export function IncomeSources({ budget, person }: { budget: Budget; person: BudgetPerson }) {
  const { text, edit, values, totals, focusNext } = budget
  const { id, name, sources } = person
  const ofPerson = (label: string) => (totals.isShared ? text.labelled(label, name) : label)
  const set = (source: IncomeSource, changed: Partial<IncomeSource>) =>
    edit((now) =>
      setPerson(now, id, { sources: sources.map((one) => (one === source ? { ...one, ...changed } : one)) }),
    )
  const remove = (source: IncomeSource) => {
    edit((now) => setPerson(now, id, removeIncomeSource(sources, source.id)))
    focusNext(sourcesButtonId(id))
  }
  const add = () => {
    const newId = freshId(values)
    edit((now) => setPerson(now, id, { sources: [...sources, { id: newId, label: '', amount: '' }] }))
    focusNext(sourceFieldId(newId))
  }
  return (
    <div className="budget-sources" role="group" aria-label={ofPerson(text.sources)}>
      {sources.map((source) => {
        const label = source.label || text.source
        const amountLabel = text.labelled(text.amount, label)
        return (
          <div key={source.id} className="budget-sources__row" style={{ borderColor: person.color }}>
            <NameInput
              id={sourceFieldId(source.id)}
              value={source.label}
              onChange={(typed) => set(source, { label: typed })}
              ariaLabel={ofPerson(text.sourceName)}
              placeholder={text.source}
              maxLength={MAX_LABEL}
            />
            <NumberInput
              value={source.amount}
              onChange={(amount) => set(source, { amount })}
              ariaLabel={totals.isShared ? `${amountLabel}, ${name}` : amountLabel}
              suffix="$"
              clearable
              defaultValue=""
              validationRule={{ type: 'currency', allowClamp: true }}
            />
            <Button
              iconOnly
              title={text.removeSource}
              aria-label={text.labelled(text.removeSource, label)}
              onClick={() => remove(source)}
            >
              <Trash2 size={16} aria-hidden />
            </Button>
          </div>
        )
      })}
      <Button
        variant="link"
        size="sm"
        aria-label={totals.isShared ? text.addSourceFor(name) : text.addSource}
        onClick={add}
      >
        + {text.source}
      </Button>
    </div>
  )
}
