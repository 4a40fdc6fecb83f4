import { useLanguage } from '../../../state/language/LanguageProvider'
import '../../kit/layout/layout.css'
import { type DebtRow, incompleteDebts } from './debts'
import './list.css'
import { TEXTS } from './texts'

interface IncompleteDebtsProps {
  debts: readonly DebtRow[]
  /** True if the result leaves out debts without a rate, false if it counts them without interest. */
  needsRate?: boolean
}

/** Names the debts that aren't fully counted, and what has to be entered for that. */
export function IncompleteDebts({ debts, needsRate = false }: IncompleteDebtsProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const incomplete = incompleteDebts(debts, language)
  if (incomplete.length === 0) return null
  return (
    <ul className="debt-list__incomplete" data-ph-mask="words">
      {incomplete.map(({ id, name, lacks }) => {
        const say = lacks === 'rate' && !needsRate ? text.countedWithoutInterest : text.notCounted
        return <li key={id}>{say(name, text.lacking[lacks])}</li>
      })}
    </ul>
  )
}
