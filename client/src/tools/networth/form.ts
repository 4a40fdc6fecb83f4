import type { Language } from '../../lib/language'
import { entry, rows } from '../kit/form/fields'

/** A line that the person names. Its amount is in dollars. */
export const ASSET = { name: entry('Asset'), value: entry() }
export const DEBT = { name: entry('Debt'), value: entry() }

export const ASSET_LINES = ['cash', 'investments', 'realEstate', 'vehicles'] as const
export const DEBT_LINES = ['mortgage', 'carLoan', 'creditCards', 'studentLoans'] as const

export const NET_WORTH_FORM = {
  cash: entry(),
  investments: entry(),
  realEstate: entry(),
  vehicles: entry(),
  customAssets: rows(ASSET, [{ id: '1', name: 'Other Assets', value: '' }]),
  mortgage: entry(),
  carLoan: entry(),
  creditCards: entry(),
  studentLoans: entry(),
  customDebts: rows(DEBT, [{ id: '1', name: 'Other Debts', value: '' }]),
}

const DEFAULT_NAMES = [
  { en: 'Other Assets', fr: 'Autres actifs' },
  { en: 'Other Debts', fr: 'Autres dettes' },
  { en: 'Asset', fr: 'Actif' },
  { en: 'Debt', fr: 'Dette' },
]

/** Finds a default name in both languages; undefined for a name that a person gave. */
export const defaultRowName = (name: string) => DEFAULT_NAMES.find(({ en, fr }) => name === en || name === fr)

/** A default name is translated; one that a person gave stays. */
export const localizeDefaultRowName = (name: string, language: Language) =>
  defaultRowName(name)?.[language] ?? name
