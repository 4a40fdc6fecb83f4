import { formatPercent } from '../../../lib/format'
import type { Language } from '../../../lib/language'

/**
 * A marginal tax rate, in percent. Errors of binary fractions are removed before it is rounded: 29.649999… is 29.65.
 */
export function formatMarginalRate(percent: number, language: Language, decimals = 1) {
  const scale = 10 ** decimals
  const tidy = Math.round(percent * 1e6)
  return formatPercent(Math.round(tidy / (1e6 / scale)) / scale, language, decimals)
}
