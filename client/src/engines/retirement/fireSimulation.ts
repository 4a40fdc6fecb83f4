import { FIRE_DEFAULT_PLANNING_AGE, MONTE_CARLO_ITERATIONS } from '../../data/calculatorDefaults'
import type { PublicPensions } from './fireProjection'
import { governmentIncomeAtAge } from './governmentIncome'
import { type RetirementMonteCarloResult, summarizePaths } from './monteCarlo'
import { finiteOr, MONTE_CARLO_DEFAULT_SEED, mulberry32, normalGenerator } from './randomDraws'

/** Amounts in today's dollars. */
export interface FirePlan {
  currentAge: number
  /** The last year in which money is added. */
  retirementAge: number
  horizonAge: number
  initialPortfolio: number
  annualContribution: number
  annualSpend: number
  /** The average and the spread of a year's return, as fractions. */
  meanReturn: number
  volatility: number
}

interface FireSimulation extends FirePlan {
  /** Lowers what is withdrawn in retirement. What it pays beyond the spending isn't added to the balance. */
  guaranteedIncomeForAge?: (age: number, annualSpend: number) => number
  iterations?: number
  seed?: number
}

/** Simulates many market futures, all from one seed: the same plan always gives the same answer. */
export function runFireMonteCarlo(input: FireSimulation): RetirementMonteCarloResult {
  const amount = (value: unknown) => Math.max(0, finiteOr(value))
  const currentAge = Math.round(finiteOr(input.currentAge))
  const retirementAge = Math.max(currentAge, Math.round(finiteOr(input.retirementAge, currentAge)))
  const years = Math.round(finiteOr(input.horizonAge, FIRE_DEFAULT_PLANNING_AGE)) - currentAge
  const iterations = Math.max(1, Math.round(finiteOr(input.iterations, MONTE_CARLO_ITERATIONS)))
  const start = amount(input.initialPortfolio)
  const annualSpend = amount(input.annualSpend)
  const meanReturn = finiteOr(input.meanReturn)
  const volatility = amount(input.volatility)

  // What is added or drawn at an age is the same in every future.
  const flows = Array.from({ length: Math.max(0, years) }, (_, index) => {
    const age = currentAge + index + 1
    if (age <= retirementAge) return amount(input.annualContribution)
    return -Math.max(0, annualSpend - amount(input.guaranteedIncomeForAge?.(age, annualSpend)))
  })
  const columns = [start, ...flows].map(() => new Float64Array(iterations))
  columns[0]?.fill(start)
  const depletionAges: number[] = []
  const nextNormal = normalGenerator(mulberry32(finiteOr(input.seed, MONTE_CARLO_DEFAULT_SEED)))
  for (let path = 0; path < iterations; path++) {
    let balance = start
    let depletionAge: number | undefined
    for (const [index, flow] of flows.entries()) {
      const yearReturn = meanReturn + volatility * nextNormal()
      balance = balance * (1 + yearReturn) + flow
      if (balance <= 0) {
        depletionAge ??= currentAge + index + 1
        balance = 0
      }
      const column = columns[index + 1]
      if (column) column[path] = balance
    }
    if (depletionAge !== undefined) depletionAges.push(depletionAge)
  }
  // A plan that ends today has no year in which to run out: it holds if there is money.
  if (flows.length === 0 && start === 0) {
    return { ...summarizePaths(currentAge, columns, []), successRate: 0, failureRate: 1 }
  }
  return summarizePaths(currentAge, columns, depletionAges)
}

export interface FirePlanWithPensions extends FirePlan {
  pensions: PublicPensions
}

/** The same for a plan with public pensions, which are plain figures here: a function can't be sent to a worker. */
export const simulateFirePlan = ({ pensions, ...plan }: FirePlanWithPensions) =>
  runFireMonteCarlo({
    ...plan,
    guaranteedIncomeForAge: (age, grossSpend) =>
      governmentIncomeAtAge({ ...pensions, age, grossSpend }).total,
  })

/** Several plans in one go: their answers belong together, and arrive together. */
export const simulateFirePlans = (plans: readonly FirePlanWithPensions[]) =>
  plans.map((plan) => simulateFirePlan(plan))
