/** The calculators, in the order of the hub. */
export const TOOL_KEYS = [
  'mortgage',
  'car',
  'debt',
  'savings',
  'budget',
  'fire',
  'goal',
  'rentbuy',
  'debtinvest',
  'capgains',
  'networth',
  'inflation',
  'payroll',
  'registered',
  'drawdown',
] as const

/** The financial-health score: a calculator without a tile, which needs an account. */
export const HEALTH_KEY = 'health'

/** Other names of the registered-accounts calculator: each opens it on that account. */
export const ACCOUNT_ALIASES = ['tfsa', 'rrsp', 'fhsa'] as const

export type ToolKey = (typeof TOOL_KEYS)[number]
export type AccountAlias = (typeof ACCOUNT_ALIASES)[number]
export type AnyToolKey = ToolKey | AccountAlias | typeof HEALTH_KEY

export const TOOL_COUNT = TOOL_KEYS.length

/** Upper and lower case matter. */
export const isToolKey = (value: unknown): value is AnyToolKey =>
  value === HEALTH_KEY || [...TOOL_KEYS, ...ACCOUNT_ALIASES].some((key) => key === value)

/** Whether guests can use it: all but the health score, which is made from a person's profile and portfolio. */
export const isGuestTool = (value: unknown): value is ToolKey | AccountAlias =>
  isToolKey(value) && value !== HEALTH_KEY

/** Which calculator a key opens, and on which account. The key is taken as it is: ask `isToolKey` first. */
export function resolveToolKey(key: string): { tool: string; account?: AccountAlias } {
  const account = ACCOUNT_ALIASES.find((alias) => alias === key)
  return account ? { tool: 'registered', account } : { tool: key }
}
