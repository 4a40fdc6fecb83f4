import type { Language } from '../../lib/language'

/** By the names that imported files and the welcome steps give to accounts. */
const FRENCH_NAMES: Readonly<Record<string, string>> = {
  TFSA: 'CELI',
  RRSP: 'REER',
  RESP: 'REEE',
  FHSA: 'CELIAPP',
  LIRA: 'CRI',
  'Non-Registered': 'Non enregistré',
}

/** An account's name for the eye. A French name that another of the accounts has already isn't given a second time. */
export function shownAccountName(name: string, language: Language, accounts: readonly string[] = []): string {
  // Two of one kind are told apart by the end of their numbers: "TFSA - 4711".
  const [, kind = name, number = ''] = /^(.+?)( - \w+)?$/.exec(name) ?? []
  const french = language === 'fr' && Object.hasOwn(FRENCH_NAMES, kind) && `${FRENCH_NAMES[kind]}${number}`
  return french && !accounts.includes(french) ? french : name
}
