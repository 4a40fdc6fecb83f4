import { calculatePayroll, type PayrollExtras, type PayrollResult } from '../../engines/payroll'

const NEXT_RAISE_AMOUNT = 1_000
const SALARY_CHART_FLOOR = 30_000
const SALARY_CHART_CEILING = 200_000
/** If the person's salary lies outside the usual range, the range is extended, and its new end rounded to this. */
const SALARY_CHART_ROUNDING = 10_000
const SALARY_CHART_BASE_STEP = 1_000
const SALARY_CHART_MAX_STEPS = 250

/** From the bottom of the stack to its top. */
export const NEXT_THOUSAND_PARTS = ['keep', 'tax', 'pension', 'ei', 'qpip', 'health', 'other'] as const
export type NextThousandPart = (typeof NEXT_THOUSAND_PARTS)[number]

/** How the next thousand dollars are divided, at one salary. */
export type NextThousandPoint = Record<NextThousandPart, number> & { gross: number }

export interface SalaryRange {
  lo: number
  hi: number
  step: number
}

export function salaryChartRange(salary: number): SalaryRange {
  const s = Number.isFinite(salary) ? salary : 0
  const roundedBy = (round: (value: number) => number) =>
    round(s / SALARY_CHART_ROUNDING) * SALARY_CHART_ROUNDING
  const lo = s > 0 && s < SALARY_CHART_FLOOR ? roundedBy(Math.floor) : SALARY_CHART_FLOOR
  const hi = s > SALARY_CHART_CEILING ? roundedBy(Math.ceil) : SALARY_CHART_CEILING
  const steps = Math.ceil((hi - lo) / SALARY_CHART_BASE_STEP / SALARY_CHART_MAX_STEPS)
  return { lo, hi, step: SALARY_CHART_BASE_STEP * Math.max(1, steps) }
}

/** Less than half a cent is only a rounding error. */
const LEAST_OTHER = 0.005

/** Compares the yearly pay at a salary with the one at a salary that is a thousand dollars higher. */
function nextThousandPoint(now: PayrollResult, then: PayrollResult, gross: number): NextThousandPoint {
  const more = (amount: (pay: PayrollResult) => number) => amount(then) - amount(now)
  const parts = {
    keep: more((pay) => pay.netAnnual),
    tax: more((pay) => pay.fedTax + pay.provTax),
    pension: more((pay) => pay.cpp + pay.cpp2),
    ei: more((pay) => pay.ei),
    qpip: more((pay) => pay.qpip),
    health: more((pay) => pay.provHealthPremium),
  }
  const rest = Object.values(parts).reduce((left, part) => left - part, NEXT_RAISE_AMOUNT)
  return { gross, ...parts, other: Math.abs(rest) < LEAST_OTHER ? 0 : rest }
}

/** A point for each salary around the person's own, and one for that. */
export function nextThousandSeries(
  salary: number,
  province: string,
  extras: PayrollExtras,
): NextThousandPoint[] {
  if (!(salary > 0)) return []
  const { lo, hi, step } = salaryChartRange(salary)
  const salaries = new Set([hi, salary])
  for (let gross = lo; gross < hi; gross += step) salaries.add(gross)
  const payOf = (gross: number) => calculatePayroll(gross, province, 'annual', extras)
  return [...salaries]
    .sort((a, b) => a - b)
    .map((gross) => nextThousandPoint(payOf(gross), payOf(gross + NEXT_RAISE_AMOUNT), gross))
}

/** The first of 1, 2, 5 and 10, times a power of ten, that is large enough. */
function niceTickStep(least: number): number {
  const power = 10 ** Math.floor(Math.log10(least))
  return ([1, 2, 5].find((factor) => factor * power >= least) ?? 10) * power
}

/** Both ends of the axis, and round salaries between them, far enough apart for their labels. */
export function salaryAxisTicks({ lo, hi }: Pick<SalaryRange, 'lo' | 'hi'>): number[] {
  const step = niceTickStep((hi - lo) / 4)
  const ticks = [lo]
  for (let tick = Math.ceil(lo / step) * step; tick <= hi - step / 2; tick += step) {
    if (tick >= lo + step / 2) ticks.push(tick)
  }
  return [...ticks, hi]
}
