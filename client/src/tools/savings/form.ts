import { DEFAULT_RETURN_PCT } from '../../data/calculatorDefaults'
import type { AccountAlias } from '../../data/toolKeys'
import { DEFAULT_INFLATION_PCT } from '../../engines/inflation'
import { choice, entry } from '../kit/form/fields'

export const ACCOUNT_TYPES = ['Portfolio', 'TFSA', 'RRSP', 'FHSA', 'Non-Reg'] as const
export type AccountType = (typeof ACCOUNT_TYPES)[number]

export const SAVINGS_FORM = {
  /** Dollars. */
  initial: entry(),
  monthly: entry(),
  /** Percent a year. */
  rate: entry(String(DEFAULT_RETURN_PCT)),
  years: entry('25'),
  inflationRate: entry(String(DEFAULT_INFLATION_PCT)),
  accountType: choice(ACCOUNT_TYPES, 'TFSA'),
}

const FHSA_WORDS = ['fhsa', 'celiapp', 'céliapp']

const ACCOUNT_WORDS: Record<Exclude<AccountType, 'Portfolio'>, readonly string[]> = {
  TFSA: ['tfsa', 'celi'],
  RRSP: ['rrsp', 'reer'],
  FHSA: FHSA_WORDS,
  'Non-Reg': ['non-reg', 'non-registered', 'non enregistré', 'non enregistre'],
}

/** Whether an account of the portfolio is of this type, by the words in its name. */
export function isAccountOfType(accountName: string, type: AccountType): boolean {
  if (type === 'Portfolio') return true
  const name = accountName.toLowerCase()
  const holds = (word: string) => name.includes(word)
  // "CELIAPP" holds the word "CELI", and is another account.
  return ACCOUNT_WORDS[type].some(holds) && !(type === 'TFSA' && FHSA_WORDS.some(holds))
}

/** The types of account that have tax rules of their own, and a calculator. */
export const SAVINGS_ACCOUNT_TO_REGISTERED: Partial<Record<AccountType, AccountAlias>> = {
  TFSA: 'tfsa',
  RRSP: 'rrsp',
  FHSA: 'fhsa',
}
