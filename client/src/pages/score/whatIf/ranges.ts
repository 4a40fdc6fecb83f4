import { parseQuizAmount, QUIZ_FIELDS, type QuizAnswers, type QuizField } from '../quiz/answers'

interface RangeRule {
  floor: number
  /** The ends of the slider, as factors of the submitted amount. */
  minFactor: number
  maxFactor: number
  /** The upper end if no amount was submitted. */
  fallbackMax: number
  step: number
}

const rule = (
  floor: number,
  minFactor: number,
  maxFactor: number,
  fallbackMax: number,
  step: number,
): RangeRule => ({ floor, minFactor, maxFactor, fallbackMax, step })

const WHATIF_RANGES: Record<QuizField, RangeRule> = {
  income: rule(0, 0.5, 2, 120_000, 1000),
  expenses: rule(200, 0.5, 2, 6000, 50),
  cash: rule(0, 0, 2, 20_000, 250),
  debt: rule(0, 0, 2, 40_000, 250),
  retirement: rule(0, 0, 2, 250_000, 1000),
}

/** The fewest steps of a slider. */
const WHATIF_MIN_STEPS = 10
/** Room above a typed amount, so that the slider can go further. */
const WHATIF_HEADROOM = 1.2

export interface WhatIfRange {
  min: number
  max: number
  step: number
}

const downTo = (step: number, value: number) => Math.floor(value / step) * step
const upTo = (step: number, value: number) => Math.ceil(value / step) * step

/** What a slider offers around a submitted amount. */
export function whatIfRange(field: QuizField, submitted: number): WhatIfRange {
  const { floor, minFactor, maxFactor, fallbackMax, step } = WHATIF_RANGES[field]
  const low = Math.max(floor, submitted * minFactor)
  const high = submitted > 0 ? submitted * maxFactor : fallbackMax
  const min = downTo(step, low)
  return { min, max: Math.max(upTo(step, Math.max(high, low)), min + WHATIF_MIN_STEPS * step), step }
}

/** Extends the range so that a typed amount fits into it. */
export const extendWhatIfRange = ({ min, max, step }: WhatIfRange, typed: number): WhatIfRange => ({
  min: typed < min ? downTo(step, typed) : min,
  max: typed > max ? upTo(step, typed * WHATIF_HEADROOM) : max,
  step,
})

/** "60000.00" is the same as "60000". */
export const whatIfDiffers = (submitted: QuizAnswers, draft: QuizAnswers) =>
  QUIZ_FIELDS.some((field) => parseQuizAmount(submitted[field]) !== parseQuizAmount(draft[field]))
