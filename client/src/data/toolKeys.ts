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

/** Names that open the registered-accounts calculator on one account. */
export const ACCOUNT_ALIASES = ['tfsa', 'rrsp', 'fhsa'] as const

export type ToolKey = (typeof TOOL_KEYS)[number]
export type AccountAlias = (typeof ACCOUNT_ALIASES)[number]
export type AnyToolKey = ToolKey | AccountAlias | typeof HEALTH_KEY

export const TOOL_COUNT = TOOL_KEYS.length
