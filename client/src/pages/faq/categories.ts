import type { Bilingual } from '../../lib/bilingual'
import { ABOUT_TALVO } from './entries/aboutTalvo'
import { DEBT_AND_BUDGET } from './entries/debtAndBudget'
import { REAL_ESTATE } from './entries/realEstate'
import { REGISTERED_ACCOUNTS } from './entries/registeredAccounts'
import { RETIREMENT } from './entries/retirement'
import { TAXES } from './entries/taxes'
import type { FaqEntry } from './entry'

interface FaqCategory {
  id: string
  name: Bilingual
  entries: readonly FaqEntry[]
}

export const FAQ_CATEGORIES: readonly FaqCategory[] = [
  {
    id: 'registered-accounts',
    name: { en: 'Registered Accounts', fr: 'Comptes enregistrés' },
    entries: REGISTERED_ACCOUNTS,
  },
  {
    id: 'real-estate',
    name: { en: 'Real Estate & Mortgage', fr: 'Immobilier et hypothèque' },
    entries: REAL_ESTATE,
  },
  { id: 'retirement', name: { en: 'Retirement & FIRE', fr: 'Retraite et FIRE' }, entries: RETIREMENT },
  { id: 'taxes', name: { en: 'Taxes & Capital Gains', fr: 'Impôts et gains en capital' }, entries: TAXES },
  { id: 'debt-budget', name: { en: 'Debt & Budget', fr: 'Dettes et budget' }, entries: DEBT_AND_BUDGET },
  { id: 'about-talvo', name: { en: 'About Talvo', fr: 'À propos de Talvo' }, entries: ABOUT_TALVO },
]

export const FAQ_ENTRIES = FAQ_CATEGORIES.flatMap(({ entries }) => entries)
