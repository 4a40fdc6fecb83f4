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
 * The debts that a form begins with get their names in the current language. This happens only when a form opens, the
 * language changes, or a debt comes or goes (an undo can bring one back with its name in the other language), so that a
 * name being typed is never replaced.
 */
export function useStarterNames({ values, prepare, isOpen, wasFreshVisit }: FormWithDebts) {
  const { language } = useLanguage()
  const rename = useEffectEvent(() => {
    const debts = withStarterNames(values.debts, language)
    if (debts.some(({ name }, index) => name !== values.debts[index]?.name)) prepare({ debts })
  })
  // In a layout effect, so that the names in the other language are never seen.
  useLayoutEffect(() => rename(), [language, isOpen, wasFreshVisit, values.debts.length])
}
