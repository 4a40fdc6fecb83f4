import { DEFAULT_GOAL_RETURN_PCT } from '../../data/calculatorDefaults'
import { entry } from '../kit/form/fields'

export const GOAL_FORM = {
  goalName: entry(),
  /** Dollars. */
  target: entry(),
  current: entry(),
  years: entry(),
  /** Percent a year. */
  rate: entry(String(DEFAULT_GOAL_RETURN_PCT)),
}
