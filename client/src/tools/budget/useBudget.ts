import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { formatCurrency } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTheme } from '../../state/theme/ThemeProvider'
import { gainColor } from '../../ui/chart/theme'
import { useToolForm } from '../kit/form/useToolForm'
import {
  BUDGET_FORM,
  type BudgetCategory,
  type BudgetChange,
  type BudgetSection,
  type BudgetValues,
} from './form'
import { setSection } from './lines'
import { followIncomes } from './people'
import { migrateBudget, withStarterLines } from './restore'
import { sectionDisplayName, TEXTS } from './texts'
import { budgetTotals, spendingSegments } from './totals'

const OPENS_AFTER_MS = 550

const settle = (values: BudgetValues, before: BudgetValues | null): BudgetChange => ({
  ...followIncomes(values),
  ...(before === null && { categories: withStarterLines(values.categories, values.people) }),
})

/** Focuses an element, by its id, once it has been drawn. */
function useNextFocus() {
  const next = useRef<string>(undefined)
  useEffect(() => {
    if (!next.current) return
    document.getElementById(next.current)?.focus()
    next.current = undefined
  })
  return (id: string) => {
    next.current = id
  }
}

/** A household's month: what was typed, the totals, and the functions that change it. */
export function useBudget() {
  const { language, t } = useLanguage('budget')
  const form = useToolForm('budget', BUDGET_FORM, { migrate: migrateBudget, rules: settle })
  const { values, wasFreshVisit } = form
  // An answer to a question comes later, and must change the budget as it is by then.
  const latest = useRef(form)
  useLayoutEffect(() => {
    latest.current = form
  })
  const edit = (change: (values: BudgetValues) => BudgetChange) =>
    latest.current.change(change(latest.current.values))

  const toggleSection = ({ id, collapsed }: BudgetSection) =>
    latest.current.changeView(setSection(latest.current.values, id, { collapsed: !collapsed }))

  // With all four sections closed, a new visitor wouldn't know where to begin.
  const openFirst = useEffectEvent(() => form.prepare(setSection(values, 'fixed', { collapsed: false })))
  useEffect(() => {
    if (!wasFreshVisit) return
    const timer = setTimeout(() => openFirst(), OPENS_AFTER_MS)
    return () => clearTimeout(timer)
  }, [wasFreshVisit])

  const { theme } = useTheme()
  const totals = budgetTotals(values)
  const money = (amount: number) => formatCurrency(amount, language)
  const sectionName = (section: BudgetSection) => sectionDisplayName(section, language)
  return {
    form,
    values,
    totals,
    /** Where the income goes. */
    segments: spendingSegments(totals, {
      nameOf: sectionName,
      surplus: t('budget.surplus'),
      surplusColor: gainColor(theme),
      formatAmount: money,
      language,
    }),
    edit,
    toggleSection,
    language,
    t,
    text: TEXTS[language],
    money,
    sectionName,
    lineName: ({ nameKey, name }: Pick<BudgetCategory, 'nameKey' | 'name'>) => (nameKey ? t(nameKey) : name),
    focusNext: useNextFocus(),
  }
}

export type Budget = ReturnType<typeof useBudget>
