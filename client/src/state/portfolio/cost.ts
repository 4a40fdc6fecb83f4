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

/** A cost of 0 counts as unknown: the whole value would be a gain. */
export const isCostKnown = (holding: Holding): holding is Holding & { bookValue: number } =>
  typeof holding.bookValue === 'number' && holding.bookValue > 0

type Cost = Pick<Holding, 'bookValue' | 'convertedCost'>

/** What was paid, in the currency of a security. Nothing without an exchange rate. */
export function costIn(
  currency: string,
  { amount, currency: paidIn }: { amount: number; currency: string },
  rates: RatesMap,
): Cost {
  const result = exchange(amount, paidIn, currency, rates)
  if (result === null) return { bookValue: undefined }
  return paidIn === currency
    ? { bookValue: amount }
    : { bookValue: result, convertedCost: { amount, currency: paidIn, result } }
}

/** What was paid in Canadian dollars for a holding in another currency; undefined when it was paid in others. */
export function paidInCad(holding: Holding): number | undefined {
  const paid = conversionOf(holding)
  return paid?.currency === 'CAD' ? paid.amount : undefined
}

/**
 * The cost in Canadian dollars; null without an exchange rate. What was paid in them stays that amount, whatever the
 * rate of the day.
 */
export const costInCad = (holding: Holding, rates: RatesMap) =>
  paidInCad(holding) ?? exchange(holding.bookValue ?? 0, holdingCurrency(holding), 'CAD', rates)

/** What was paid before any conversion, for another number of shares at the same average cost. */
export function conversionAtAverage(holding: Holding, shares: number, bookValue: number) {
  const paid = conversionOf(holding)
  return paid && { ...paid, amount: (paid.amount / holding.shares) * shares, result: bookValue }
}

/**
 * The cost of two holdings in the same currency; nothing when one of them isn't known. If one was paid in Canadian
 * dollars, the other is added to that amount at the rate of the day.
 */
export function costTogether(held: Holding, added: Holding, rates: RatesMap): Cost {
  if (!isCostKnown(held) || !isCostKnown(added)) {
    return { bookValue: undefined, convertedCost: undefined }
  }
  const bookValue = held.bookValue + added.bookValue
  const [heldCad, addedCad] = [costInCad(held, rates), costInCad(added, rates)]
  const isPaidInCad = [held, added].some((one) => paidInCad(one) !== undefined)
  const isKept = isPaidInCad && heldCad !== null && addedCad !== null
  return {
    bookValue,
    convertedCost: isKept ? { amount: heldCad + addedCad, currency: 'CAD', result: bookValue } : undefined,
  }
}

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
