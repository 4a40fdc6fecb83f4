import { isRecord } from '../../lib/record'
import { exchange, holdingCurrency, UNKNOWN_CURRENCY } from '../exchangeRates/rates'
import type { RatesMap } from '../exchangeRates/types'
import type { ConvertedCost, Holding } from './types'
import { withValues } from './withValues'

const conversionOf = ({ bookValue, convertedCost }: Holding) =>
  convertedCost?.result === bookValue ? convertedCost : undefined

/**
 * The cost before any conversion. Each device converts at the rate of the day, so the result differs between devices,
 * and that must not count as a change.
 */
export const costAsEntered = (holding: Holding) => conversionOf(holding)?.amount ?? holding.bookValue

/** A holding with its cost converted to the currency that a quote names; null without an exchange rate. */
export function withCostIn(currency: string, holding: Holding, rates: RatesMap): Holding | null {
  const before = holdingCurrency(holding)
  if (before === currency || before === UNKNOWN_CURRENCY) return holding
  const { bookValue } = holding
  const result = exchange(bookValue ?? 0, before, currency, rates)
  if (result === null) return null
  if (bookValue === undefined) return holding
  const entered = conversionOf(holding) ?? { amount: bookValue, currency: before }
  if (entered.currency === currency) {
    return withValues(holding, { bookValue: entered.amount, convertedCost: undefined })
  }
  return { ...holding, bookValue: result, convertedCost: { ...entered, result } }
}

export const isConvertedCost = (value: unknown): value is ConvertedCost =>
  isRecord(value) &&
  Number.isFinite(value.amount) &&
  Number.isFinite(value.result) &&
  typeof value.currency === 'string'
