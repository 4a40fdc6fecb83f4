// An amount that can also be given as a share of another one: a down payment, an employer's match.

/** Dollars, or percent of the base. */
export type Unit = 'amt' | 'pct'

export interface UnitValue {
  /** The value as it was typed. */
  v: string
  /** The unit in which it was typed. */
  u: Unit
  /** What the field shows now. */
  show: Unit
}

export const otherUnit = (unit: Unit): Unit => (unit === 'amt' ? 'pct' : 'amt')

/** The decimal number at the beginning of a text. */
export function parseFieldNumber(text: string): number | null {
  const number = Number.parseFloat(text)
  return Number.isNaN(number) ? null : number
}

/** The value in both units; null where it can't be worked out. */
export function unitValuePair({ v, u }: UnitValue, base: number | null): Record<Unit, number | null> {
  const typed = parseFieldNumber(v)
  if (typed === null) return { amt: null, pct: null }
  if (u === 'amt') return { amt: typed, pct: base ? (typed / base) * 100 : null }
  return { amt: base === null ? null : (typed / 100) * base, pct: typed }
}

/** Cuts a percentage to two decimals. Rounding comes first, because binary fractions turn 29 into 28.999999… */
const cutPercent = (percent: number) => Math.trunc(Math.round(percent * 1e8) / 1e6) / 100

export function unitFieldDisplay(value: UnitValue, base: number | null): string {
  const { amt, pct } = unitValuePair(value, base)
  if (value.show === 'amt') return amt === null ? '' : String(Math.round(amt))
  return pct === null ? '' : cutPercent(pct).toFixed(2)
}
