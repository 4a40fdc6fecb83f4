import { useEffectEvent, useLayoutEffect } from 'react'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { type DebtRow, withStarterNames } from './debts'

interface FormWithDebts {
  values: { debts: readonly DebtRow[] }
  prepare: (changed: { debts: readonly DebtRow[] }) => void
  isOpen: boolean
  wasFreshVisit: boolean
}

/**
 * The debts that a form begins with are named in the language of the day. Only when a form opens or the language
 * changes: nobody's typing is taken for such a name.
 */
export function useStarterNames({ values, prepare, isOpen, wasFreshVisit }: FormWithDebts) {
  const { language } = useLanguage()
  const rename = useEffectEvent(() => {
    const debts = withStarterNames(values.debts, language)
    if (debts.some(({ name }, index) => name !== values.debts[index]?.name)) prepare({ debts })
  })
  // Before anybody sees the other names.
  useLayoutEffect(() => rename(), [language, isOpen, wasFreshVisit])
}
