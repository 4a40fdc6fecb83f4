import { isRecord } from '../../lib/record'
import type { Holding } from '../portfolio/types'
import type { RatesMap } from './types'

/** For a holding whose currency isn't known. */
export const UNKNOWN_CURRENCY = 'UNKNOWN'

export const DEFAULT_USD_RATE = 1.35
export const DEFAULT_RATES: RatesMap = { CAD: 1, USD: DEFAULT_USD_RATE }

export const isRate = (value: unknown): value is number =>
  typeof value === 'number' && Number.isFinite(value) && value > 0

export const isValidRatesMap = (value: unknown): value is RatesMap =>
  isRecord(value) &&
  value.CAD === 1 &&
  Object.entries(value).every(([code, rate]) => /^[A-Z]{3}$/.test(code) && isRate(rate))

export const holdingCurrency = ({ tickerData }: Holding): string => {
  const code: unknown = tickerData?.currency
  return typeof code === 'string' && code !== '' ? code : 'CAD'
}

/** Canadian dollars for one unit; null when there is no rate. A missing rate must never count as 1. */
export function fxFactor(code: string | null | undefined, rates: RatesMap | null | undefined): number | null {
  if (!code || code === 'CAD') return 1
  const rate = rates && Object.hasOwn(rates, code) ? rates[code] : undefined
  return isRate(rate) ? rate : null
}

/** An amount in another currency; null when there is no rate. */
export function exchange(amount: number, from: string, to: string, rates: RatesMap): number | null {
  if (from === to) return amount
  const [inCad, otherInCad] = [fxFactor(from, rates), fxFactor(to, rates)]
  return inCad === null || otherInCad === null ? null : (amount * inCad) / otherInCad
}

export function toCad(
  amount: number,
  code: string | null | undefined,
  rates: RatesMap | null | undefined,
): number | null {
  const factor = fxFactor(code, rates)
  return factor === null || !Number.isFinite(amount) ? null : amount * factor
}

/** For sums: an amount that can't be converted counts as 0. */
export const toCadOrZero = (
  amount: number,
  code: string | null | undefined,
  rates: RatesMap | null | undefined,
) => toCad(amount, code, rates) ?? 0

const distinctCurrencies = (holdings: readonly Holding[]) =>
  [...new Set(holdings.map(holdingCurrency))].sort()

/** The currencies for the notice beside a total that leaves holdings out. */
export const currenciesMissingRate = (holdings: readonly Holding[], rates: RatesMap | null | undefined) =>
  distinctCurrencies(holdings).filter((code) => fxFactor(code, rates) === null)

/** Canadian dollars first, the others by their code. */
export function portfolioCurrencies(holdings: readonly Holding[]): string[] {
  const codes = distinctCurrencies(holdings)
  return codes.includes('CAD') ? ['CAD', ...codes.filter((code) => code !== 'CAD')] : codes
}

export const hasForeignHoldings = (holdings: readonly Holding[]) =>
  holdings.some((holding) => holdingCurrency(holding) !== 'CAD')
