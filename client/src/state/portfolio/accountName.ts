import type { Language } from '../../lib/language'
import { STANDARD_ACCOUNT } from './holdingRules'

/** By the names that imported files and the welcome steps give to accounts, in small letters. */
const FRENCH_NAMES: Readonly<Record<string, string>> = {
  tfsa: 'CELI',
  rrsp: 'REER',
  resp: 'REEE',
  fhsa: 'CELIAPP',
  lira: 'CRI',
  'non-registered': 'Non enregistré',
}

function inFrench(name: string): string {
  // Two of one kind are told apart by the end of their numbers: "TFSA - 4711".
  const [, kind = name, number = ''] = /^(.+?)( - \w+)?$/.exec(name) ?? []
  const key = kind.toLowerCase()
  return Object.hasOwn(FRENCH_NAMES, key) ? `${FRENCH_NAMES[key]}${number}` : name
}

/** Whether two names mean one account, such as "TFSA" and "celi". */
const isSameAccount = (a: string, b: string) => inFrench(a).toLowerCase() === inFrench(b).toLowerCase()

const isAlone = (name: string, names: readonly string[]) =>
  names.every((other) => other === name || !isSameAccount(other, name))

/** An account's name for the eye. Accounts that would have the same French name are shown as they are stored. */
export const shownAccountName = (
  name: string,
  language: Language,
  accounts: readonly string[] = [],
): string => (language === 'fr' && isAlone(name, accounts) ? inFrench(name) : name)

/** The account that is meant by a name: phones add spaces and capitals of their own, and files have another language. */
export function meantAccount(given: string, accounts: readonly string[]): string {
  const name = given.trim() || STANDARD_ACCOUNT
  return accounts.includes(name) ? name : (accounts.find((account) => isSameAccount(account, name)) ?? name)
}

/**
 * Finds the accounts that names from elsewhere mean among those that are held. Two of these names never become one
 * account: a file that has "CELI" and "TFSA" tells them apart.
 */
export function accountsMeant(names: Iterable<string>, held: Iterable<string>) {
  const [given, accounts] = [[...new Set(names)], [...held]]
  const meant = new Map(
    given.map((name) => [name, isAlone(name, given) ? meantAccount(name, accounts) : name]),
  )
  return (name: string) => meant.get(name) ?? name
}
