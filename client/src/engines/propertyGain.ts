import {
  CAPITAL_GAINS_INCLUSION_RATE_HIGH,
  CAPITAL_GAINS_INCLUSION_RATE_LOW,
  CAPITAL_GAINS_TIER_THRESHOLD,
} from '../data/taxYear/federal'
import { incrementalTax } from './incomeTax'

/** The part of a capital gain that counts as income of the year; 0 for a loss. */
export function includedGain(gain: number): number {
  if (!(gain > 0)) return 0
  const low = Math.min(gain, CAPITAL_GAINS_TIER_THRESHOLD)
  return low * CAPITAL_GAINS_INCLUSION_RATE_LOW + (gain - low) * CAPITAL_GAINS_INCLUSION_RATE_HIGH
}

/**
 * What a capital gain adds to a person's income tax for the year. `gain` is what remains after an exemption. Without a
 * province it is 0: federal tax alone would look like the whole tax.
 */
export const capitalGainsTaxOnGain = (gain: number, income: number, province: string): number =>
  province ? incrementalTax({ income, province }, includedGain(gain)).total : 0
