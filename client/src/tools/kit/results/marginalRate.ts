import { formatPercent } from '../../../lib/format'
import type { Language } from '../../../lib/language'

/** A marginal tax rate to the tenth of a percent. Its noise is taken out before it is rounded: 29.649999… is 29.65. */
export const formatMarginalRate = (percent: number, language: Language) =>
  formatPercent(Math.round(Math.round(percent * 1e6) / 1e5) / 10, language, 1)
