import { useState } from 'react'
import { useLanguage } from '../../../state/language/LanguageProvider'
import type { ToolField } from '../../kit/form/useToolForm'
import { type DebtRow, withStarterNames } from './debts'

/**
 * The debts that a form begins with are named in the language of the day. Only when the form opens or the language
 * changes: nobody's typing is taken for such a name.
 */
export function useStarterNames({ value, onChange }: ToolField<readonly DebtRow[]>, isOpen: boolean) {
  const { language } = useLanguage()
  const [named, setNamed] = useState<{ language: string; isOpen: boolean }>()
  if (named?.language === language && named.isOpen === isOpen) return
  setNamed({ language, isOpen })
  const debts = withStarterNames(value, language)
  if (debts.some(({ name }, index) => name !== value[index]?.name)) onChange(debts)
}
