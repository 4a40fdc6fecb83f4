import { parseNumberOr } from '../../lib/parseNumberOr'
import { clampYears } from '../kit/clampYears'

const MAX_YEARS = 50

/** The amount to save at the end of each month, so that the target is reached after so many months. */
export function requiredMonthlySaving(target: number, current: number, months: number, monthlyRate: number) {
  if (monthlyRate === 0) return (target - current) / months
  const growth = (1 + monthlyRate) ** months
  return ((target - current * growth) * monthlyRate) / (growth - 1)
}

/** At least one month, however short the time. A missing horizon counts as a year. */
const monthsIn = (years: number) => Math.max(1, Math.round((clampYears(years, MAX_YEARS, 0) || 1) * 12))

export interface GoalInput {
  target: number
  current: number
  years: number
  ratePercent: number
}

/** Whole dollars. */
export interface GoalPoint {
  month: number
  contributed: number
  interest: number
  balance: number
}

export interface GoalPlan {
  /** Months until the target is reached. */
  months: number
  monthly: number
  totalContrib: number
  interest: number
  points: GoalPoint[]
  alreadyReached: boolean
  /** The savings grow to the target without another dollar, perhaps long before the time is up. */
  growsAlone: boolean
}

const POINT_EVERY_MONTHS = 3

export function planGoal({ target, current, years, ratePercent }: GoalInput): GoalPlan {
  const mostMonths = monthsIn(years)
  if (current >= target) {
    return {
      months: mostMonths,
      monthly: 0,
      totalContrib: current,
      interest: target - current,
      points: [],
      alreadyReached: true,
      growsAlone: false,
    }
  }
  const monthlyRate = ratePercent / 100 / 12
  const required = requiredMonthlySaving(target, current, mostMonths, monthlyRate)
  const growsAlone = required <= 0
  const monthly = Math.max(0, required)
  let balance = current
  let contributed = current
  const pointAt = (month: number): GoalPoint => ({
    month,
    contributed: Math.round(contributed),
    interest: Math.round(balance - contributed),
    balance: Math.round(balance),
  })
  const points = [pointAt(0)]
  let months = 0
  while (months < mostMonths && !(growsAlone && balance >= target)) {
    months++
    balance = balance * (1 + monthlyRate) + monthly
    contributed += monthly
    if (months % POINT_EVERY_MONTHS === 0) points.push(pointAt(months))
  }
  if (months % POINT_EVERY_MONTHS !== 0) points.push(pointAt(months))
  const totalContrib = monthly * months + current
  const interest = (growsAlone ? balance : target) - totalContrib
  return { months, monthly, totalContrib, interest, points, alreadyReached: false, growsAlone }
}

/** The monthly saving that a stored goal asks for; null without a goal, or once it is reached. */
export function goalMonthlyNeeded(
  target: string,
  current: string,
  years: string,
  rate: string,
): number | null {
  const input = {
    target: parseNumberOr(target, 0),
    current: parseNumberOr(current, 0),
    years: parseNumberOr(years, 0),
    ratePercent: parseNumberOr(rate, 0),
  }
  return input.target > 0 && input.current < input.target ? planGoal(input).monthly : null
}

export const completionMonth = (now: Date, months: number) =>
  new Date(now.getFullYear(), now.getMonth() + months, 1)
