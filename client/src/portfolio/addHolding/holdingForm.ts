import type { TickerSearchResult } from '../../services/market/tickerService'
import type { TextKey } from '../../texts/dictionary/translations'

export type HoldingKind = 'security' | 'cash'
export type FormField = 'ticker' | 'amount'

export const stripWhitespace = (text: string) => text.replace(/\s/g, '')

/** What is still missing, in the order of the form. */
export function missingHoldingFields(kind: HoldingKind, ticker: string, amount: string): FormField[] {
  const missing: FormField[] = []
  if (kind === 'security' && !ticker.trim()) missing.push('ticker')
  if (!amount.trim()) missing.push('amount')
  return missing
}

type Key = TextKey<'portfolio' | 'securities'>

export interface FormError {
  key: Extract<Key, `addForm.error.${string}`>
  field?: FormField
  offersSignIn?: boolean
}

const QUOTE_ERRORS: ReadonlyMap<string, FormError> = new Map([
  ['SERVER_WAKING', { key: 'addForm.error.serverWaking' }],
  ['AUTH_REQUIRED', { key: 'addForm.error.signInForPrices', offersSignIn: true }],
  ['NO_QUOTE', { key: 'addForm.error.tickerNotFound', field: 'ticker' }],
])

const messageOf = (error: unknown) => (error instanceof Error ? error.message : '')

export const quoteError = (error: unknown): FormError =>
  QUOTE_ERRORS.get(messageOf(error)) ?? { key: 'addForm.error.quoteUnavailable' }

export function searchError(error: unknown): FormError['key'] {
  const message = messageOf(error)
  if (message === 'AUTH_REQUIRED') return 'addForm.error.searchSignIn'
  return /timeout|ECONNABORTED|Network/.test(message)
    ? 'addForm.error.searchTimeout'
    : 'addForm.error.searchUnavailable'
}

const SECURITY_TYPES = {
  etf: ['ETP', 'ETF'],
  fund: ['MUTUAL FUND', 'CLOSED-END FUND', 'FUND'],
  stock: [
    'COMMON STOCK',
    'EQUITY',
    'PREFERRED STOCK',
    'ADR',
    'GDR',
    'DEPOSITARY RECEIPT',
    'NY REG SHRS',
    'FOREIGN SH.',
    'TRACKING STOCK',
    'SAVINGS SHARE',
    'DUTCH CERT',
  ],
  reit: ['REIT'],
  bond: ['BOND'],
} as const

type SecurityType = keyof typeof SECURITY_TYPES

const SECURITY_TYPE_KEYS: ReadonlyMap<string, `securityType.${SecurityType}`> = new Map(
  (Object.keys(SECURITY_TYPES) as SecurityType[]).flatMap((type) =>
    SECURITY_TYPES[type].map((name) => [name, `securityType.${type}`] as const),
  ),
)

const COUNTRIES = [
  'Canada',
  'United States',
  'United Kingdom',
  'France',
  'Germany',
  'Netherlands',
  'Italy',
  'Switzerland',
  'Australia',
  'Hong Kong',
  'Japan',
  'Mexico',
  'Vietnam',
  'Argentina',
  'China',
  'Brazil',
  'South Korea',
  'Taiwan',
  'India',
  'Singapore',
  'New Zealand',
  'Sweden',
  'Spain',
] as const

/** What kind of security it is and where from, as far as there are words for it. */
export function tickerResultMeta({ type, country }: TickerSearchResult, t: (key: Key) => string): string {
  const typeKey = SECURITY_TYPE_KEYS.get((type ?? '').trim().toUpperCase())
  const known = COUNTRIES.find((name) => name === country)
  return [typeKey && t(typeKey), known && t(`country.${known}`)].filter(Boolean).join(' · ')
}
