import { DEFAULT_SWR } from '../../data/calculatorDefaults'
import { clamp } from '../../lib/clamp'

// How healthy a person's finances are: six measures, each scored between a worst and a best value, and one score for
// all of them. A figure that is null or not a number is missing; 0 is a known figure.

export interface HealthScoreInputs {
  /** Gross dollars a year. */
  annualIncome?: number | null
  monthlyExpenses?: number | null
  emergencyCash?: number | null
  nonMortgageDebt?: number | null
  /** Percent of the money that retirement takes. */
  retirementProgressPct?: number | null
  /** What the whole portfolio costs, in percent a year. */
  weightedMER?: number | null
  /** Different holdings: two purchases of the same fund count as one. */
  holdingsCount?: number | null
  /** Percent of the portfolio. */
  topHoldingWeight?: number | null
}

export const VITAL_KEYS = ['fees', 'savings', 'emergency', 'debt', 'diversification', 'retirement'] as const
export type VitalKey = (typeof VITAL_KEYS)[number]

interface VitalBand {
  /** The value that scores 100. */
  best: number
  /** The value that scores 0. */
  worst: number
  /** The value at which the drawn scale ends. */
  scaleMax: number
  /** The range that planners commonly advise. */
  benchmarkLo: number
  benchmarkHi: number
}

const band = (
  best: number,
  worst: number,
  scaleMax: number,
  benchmarkLo: number,
  benchmarkHi: number,
): VitalBand => ({ best, worst, scaleMax, benchmarkLo, benchmarkHi })

const VITAL_BANDS: Record<VitalKey, VitalBand> = {
  fees: band(0.1, 1, 1, 0.05, 0.25),
  savings: band(15, 0, 30, 15, 30),
  emergency: band(6, 0, 6, 3, 6),
  debt: band(0, 40, 40, 0, 20),
  diversification: band(10, 50, 50, 0, 20),
  retirement: band(100, 0, 100, 80, 100),
}

const weightOf = (key: VitalKey) => (key === 'diversification' ? 0.75 : 1)

/** With fewer measures than this, an overall score would mislead. */
export const MIN_SCORED_VITALS = 4

export interface VitalComponent extends Pick<VitalBand, 'scaleMax' | 'benchmarkLo' | 'benchmarkHi'> {
  key: VitalKey
  available: boolean
  /** In its unit; null when it isn't known. */
  value: number | null
  unit: '%' | 'months'
  /** From 0 to 100. */
  score: number | null
  weight: number
}

export interface HealthScoreResult {
  /** From 0 to 100; null while too few measures are known. */
  composite: number | null
  /** The share of the measures that are known, from 0 to 1. */
  completeness: number
  availableCount: number
  totalCount: number
  components: VitalComponent[]
}

export const isKnown = (value: number | null | undefined): value is number => Number.isFinite(value)
const isAbove = (value: number | null | undefined, limit: number): value is number =>
  isKnown(value) && value > limit

const MEASURES: Record<VitalKey, (inputs: HealthScoreInputs) => number | null> = {
  fees: ({ holdingsCount, weightedMER }) =>
    isAbove(holdingsCount, 0) && isKnown(weightedMER) && weightedMER >= 0 ? weightedMER : null,
  savings: ({ annualIncome, monthlyExpenses }) =>
    isAbove(annualIncome, 0) && isKnown(monthlyExpenses)
      ? ((annualIncome - monthlyExpenses * 12) / annualIncome) * 100
      : null,
  emergency: ({ emergencyCash, monthlyExpenses }) =>
    isKnown(emergencyCash) && isAbove(monthlyExpenses, 0) ? emergencyCash / monthlyExpenses : null,
  debt: ({ nonMortgageDebt, annualIncome }) =>
    isKnown(nonMortgageDebt) && isAbove(annualIncome, 0) ? (nonMortgageDebt / annualIncome) * 100 : null,
  diversification: ({ holdingsCount, topHoldingWeight }) =>
    isKnown(holdingsCount) && holdingsCount >= 2 && isKnown(topHoldingWeight) ? topHoldingWeight : null,
  retirement: ({ retirementProgressPct }) =>
    isKnown(retirementProgressPct) ? clamp(retirementProgressPct, 0, 100) : null,
}

function measure(key: VitalKey, inputs: HealthScoreInputs): VitalComponent {
  const { best, worst, ...scale } = VITAL_BANDS[key]
  const value = MEASURES[key](inputs)
  return {
    key,
    available: value !== null,
    value,
    unit: key === 'emergency' ? 'months' : '%',
    score: value === null ? null : clamp(((value - worst) / (best - worst)) * 100, 0, 100),
    weight: weightOf(key),
    ...scale,
  }
}

export function computeHealthScore(inputs: HealthScoreInputs): HealthScoreResult {
  const components = VITAL_KEYS.map((key) => measure(key, inputs))
  const known = components.filter(({ available }) => available)
  const sumOf = (part: (component: VitalComponent) => number) =>
    known.reduce((sum, component) => sum + part(component), 0)
  const isEnough = known.length >= MIN_SCORED_VITALS
  return {
    composite: isEnough
      ? Math.round(sumOf(({ score, weight }) => (score ?? 0) * weight) / sumOf(({ weight }) => weight))
      : null,
    completeness: known.length / components.length,
    availableCount: known.length,
    totalCount: components.length,
    components,
  }
}

/** Whether every measure that is known has the full score. */
export const meetsAllBenchmarks = ({ composite, components }: HealthScoreResult) =>
  composite !== null && components.every(({ available, score }) => !available || score === 100)

/** How much of the money that retirement takes is already saved, in percent; null without a portfolio or expenses. */
export function portfolioRetirementProgress(
  portfolioValue: number | null | undefined,
  monthlyExpenses: number | null | undefined,
  withdrawalRate = DEFAULT_SWR,
): number | null {
  if (!isAbove(portfolioValue, 0) || !isAbove(monthlyExpenses, 0) || !isAbove(withdrawalRate, 0)) return null
  return clamp((portfolioValue / ((monthlyExpenses * 12) / withdrawalRate)) * 100, 0, 100)
}

/** Green, blue or amber. */
export function scoreColor(score: number | null | undefined): string {
  if ((score ?? 0) >= 70) return '#10b981'
  return (score ?? 0) >= 40 ? '#3b82f6' : '#f59e0b'
}
