import type { MonitorValuesWire } from '../../../data/wire/admin/dataSources'
import { formatCurrency, rounded } from '../../../lib/format'
import { type Language, localeOf } from '../../../lib/language'
import { REVIEW_TEXTS } from './texts'

/** "3.1 %", without unnecessary zeros. */
const formatShare = (fraction: number, language: Language) =>
  `${rounded(fraction * 100, 2).toLocaleString(localeOf(language), { maximumFractionDigits: 2 })}\u00a0%`

/** The rules of mortgage insurance, line by line as the official page has them. */
export function monitorStats(
  values: MonitorValuesWire,
  language: Language,
): [label: string, value: string][] {
  const text = REVIEW_TEXTS[language]
  const share = (fraction: number) => formatShare(fraction, language)
  const { premiumRates, maxInsurablePrice, minDownPctNoInsurance, premiumSalesTaxByProvince } = values
  return [
    ...premiumRates.map(({ maxDownPct, rate }, index): [string, string] => {
      const previous = premiumRates[index - 1]
      const top = share(maxDownPct)
      return [previous ? `${share(previous.maxDownPct)} – ${top}` : text.firstRate(top), share(rate)]
    }),
    [text.maxPrice, formatCurrency(maxInsurablePrice, language)],
    [text.uninsured, share(minDownPctNoInsurance)],
    ...Object.entries(premiumSalesTaxByProvince).map(([province, rate]): [string, string] => [
      text.salesTax(province),
      share(rate),
    ]),
  ]
}
