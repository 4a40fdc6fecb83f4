import { CAPITAL_GAINS_INCLUSION_RATE_LOW } from '../../../data/taxYear/federal'
import { clamp } from '../../../lib/clamp'
import { governmentIncomeAtAge } from '../governmentIncome'
import { nonNegative, retirementIncomeTax } from './tax'
import {
  DRAWDOWN_LIMITS,
  type DrawdownInputs,
  type DrawdownScheduleRow,
  type RetirementTax,
  type WithdrawalSplit,
} from './types'
import { belowRecovery, rrifMinimumFactor, splitWithdrawal } from './withdrawals'

/** In dollars: a year that ends with no more than this has used everything up. */
const NOTHING_LEFT = 0.01
/** In dollars: less than this is a floating-point error. */
const NOISE = 1e-6
const GROSS_UP_PASSES = 6
/** Withdrawals aren't raised further when more than this share of the additional dollars would go to tax. */
const HIGHEST_TAX_SHARE = 0.4

/** The balances, and what was paid for the holdings of the non-registered account. */
export interface Holdings extends WithdrawalSplit {
  costBase: number
}

/** The situation of a year before anything is withdrawn. */
interface YearStart {
  inputs: DrawdownInputs
  holdings: Holdings
  age: number
  /** Turns today's dollars into those of the year. */
  index: number
  rrifMinimum: number
  /** Which accounts pay an amount, beside these pensions. */
  splitOf: (amount: number, pensions: number) => WithdrawalSplit
  pensions: number
  /** Pensions and the income supplement. */
  benefits: number
  /** The share of gain in each non-registered dollar. */
  gainShare: number
}

interface Withdrawal {
  requested: number
  split: WithdrawalSplit
  realizedGain: number
  taxes: RetirementTax
  gross: number
  net: number
}

const taxableOf = ({ rrsp, nonReg }: WithdrawalSplit, gainShare: number) =>
  rrsp + nonReg * gainShare * CAPITAL_GAINS_INCLUSION_RATE_LOW

/** What follows from a withdrawal: which accounts pay it, what tax it costs and what is left to spend. */
function withdraw(requested: number, year: YearStart): Withdrawal {
  const { inputs, pensions } = year
  const split = year.splitOf(requested, pensions)
  const realizedGain = split.nonReg * year.gainShare
  const taxes = retirementIncomeTax(
    taxableOf(split, year.gainShare) + pensions,
    inputs.province || 'ON',
    year.age,
    split.rrsp,
    year.index,
  )
  const gross = split.tfsa + split.rrsp + split.nonReg + year.benefits
  return { requested, split, realizedGain, taxes, gross, net: gross - taxes.total }
}

/** Withdraws more until the target is met after tax, as far as the money allows and the tax isn't too high. */
function withdrawAfterTax(target: number, year: YearStart): Withdrawal {
  const { tfsa, rrsp, nonReg } = year.holdings
  const available = tfsa + rrsp + nonReg
  const least = Math.max(nonNegative(target - year.benefits), Math.min(year.rrifMinimum, rrsp))
  let taken = withdraw(Math.min(least, available), year)
  for (let pass = 0; pass < GROSS_UP_PASSES; pass++) {
    const { requested, taxes, gross, net } = taken
    const shortfall = target - net
    if (shortfall <= 1 || requested >= available - 1) break
    const expectedRate = gross > 0 ? clamp(taxes.total / gross, 0.1, 0.6) : 0.3
    const more = withdraw(Math.min(available, requested + shortfall / (1 - expectedRate)), year)
    const extra = more.gross - gross
    if (extra > 0 && (more.taxes.total - taxes.total) / extra > HIGHEST_TAX_SHARE) break
    taken = more
  }
  return taken
}

/**
 * An emptied account holds exactly 0. Otherwise a floating-point error would pass for money, and for a RRIF with a
 * minimum.
 */
const leftOf = (balance: number, withdrawn: number) => {
  const left = balance - withdrawn
  return left > NOISE ? left : 0
}

/**
 * What is left after a year's withdrawals, before the next year begins. What was paid for the holdings falls with each
 * sale.
 */
const holdingsAfter = (
  holdings: Holdings,
  { tfsa, rrsp, nonReg }: WithdrawalSplit,
  growth: number,
): Holdings => ({
  tfsa: nonNegative(leftOf(holdings.tfsa, tfsa) * growth),
  rrsp: nonNegative(leftOf(holdings.rrsp, rrsp) * growth),
  nonReg: nonNegative(leftOf(holdings.nonReg, nonReg) * growth),
  costBase: holdings.nonReg > 0 ? nonNegative(holdings.costBase * (1 - nonReg / holdings.nonReg)) : 0,
})

interface YearQuestion {
  age: number
  /** The calendar year. */
  year: number
  index: number
  /** The return of the year, as a fraction. */
  rate: number
}

/** One year of a plan: its row of the schedule, and what it leaves. */
export function simulateYear(
  inputs: DrawdownInputs,
  holdings: Holdings,
  { age, year, index, rate }: YearQuestion,
): { row: DrawdownScheduleRow; realizedGain: number; left: Holdings } {
  const { tfsa, rrsp, nonReg, costBase } = holdings
  const target = inputs.annualSpend * index
  const rrifMinimum = age >= DRAWDOWN_LIMITS.RRIF_START_AGE ? rrsp * rrifMinimumFactor(age) : 0
  const gainShare = nonReg > 0 ? nonNegative((nonReg - costBase) / nonReg) : 0
  const splitOf = (amount: number, pensions: number) =>
    splitWithdrawal(inputs.strategy, amount, tfsa, rrsp, nonReg, rrifMinimum, pensions, index)
  const { cpp, oas, gis } = governmentIncomeAtAge({
    age,
    grossSpend: target,
    cppAnnual: inputs.cppAnnualAt65 * index,
    cppStartAge: inputs.cppStartAge,
    oasStartAge: inputs.gisExcludedNonResident ? Number.POSITIVE_INFINITY : inputs.oasStartAge,
    incomeOfDraw(draw, pensions) {
      const split = splitOf(draw, pensions)
      // OAS is recovered above a threshold, and only what is taxed counts there. Below it, income reduces the supplement
      // alone. For that, all non-registered money counts: some may be interest, and the plan must not promise too much.
      const belowThreshold = Math.min(split.rrsp + split.nonReg, belowRecovery(pensions, index))
      return Math.max(taxableOf(split, gainShare), belowThreshold)
    },
    statutoryMultiplier: index,
  })
  const { split, realizedGain, taxes, gross, net } = withdrawAfterTax(target, {
    inputs,
    holdings,
    age,
    index,
    rrifMinimum,
    splitOf,
    pensions: cpp + oas,
    benefits: cpp + oas + gis,
    gainShare,
  })
  const left = holdingsAfter(holdings, split, 1 + rate)
  const total = left.tfsa + left.rrsp + left.nonReg
  const row = {
    age,
    year,
    withdrawals: split,
    rrifMinimum,
    taxes,
    grossSpending: gross,
    netSpending: net,
    nominalSpend: target,
    govIncome: { cpp, oas, gis },
    endBalance: { tfsa: left.tfsa, rrsp: left.rrsp, nonReg: left.nonReg, total },
    exhausted: total <= NOTHING_LEFT,
  }
  return { row, realizedGain, left }
}
