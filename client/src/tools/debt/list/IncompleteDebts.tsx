import { useLanguage } from '../../../state/language/LanguageProvider'
import '../../kit/layout/layout.css'
import { type DebtRow, incompleteDebts } from './debts'
import './list.css'
import { TEXTS } from './texts'

interface IncompleteDebtsProps {
  debts: readonly DebtRow[]
  /** Whether the answer beside it leaves out a debt without a rate, or takes it as free of interest. */
  needsRate?: boolean
}

/** Which debts an answer leaves out, and what is to be entered to have them in it. */
export function IncompleteDebts({ debts, needsRate = false }: IncompleteDebtsProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const incomplete = incompleteDebts(debts, language)
  if (incomplete.length === 0) return null
  return (
    <ul className="debt-list__incomplete" data-ph-mask="">
      {incomplete.map(({ id, name, lacks }) => {
        const say = lacks === 'rate' && !needsRate ? text.countedWithoutInterest : text.notCounted
        return <li key={id}>{say(name, text.lacking[lacks])}</li>
      })}
    </ul>
  )
}
