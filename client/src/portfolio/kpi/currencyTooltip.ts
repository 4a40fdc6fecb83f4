import { fxUnpricedExplanation } from '../../blocks/fxNote/fxUnpriced'
import { formatDate, formatInCurrency, formatNumber, formatTime, formatTimestamp } from '../../lib/format'
import type { Language } from '../../lib/language'
import { fxFactor, portfolioCurrencies, UNKNOWN_CURRENCY } from '../../state/exchangeRates/rates'
import type { RatesMap } from '../../state/exchangeRates/types'
import type { Holding } from '../../state/portfolio/types'
import { valueByCurrency } from '../figures/groupings'

const TEXTS = {
  en: {
    sum: 'Sum of all positions converted to CAD.',
    unknown: 'Unrecognised currency',
    holdings: (label: string, amount: string) => `${label} holdings: ${amount}`,
    notConverted: '  (not converted)',
    rates: 'Rates applied',
    estimate: ' (estimate)',
    updated: ' · updated ',
  },
  fr: {
    sum: 'Somme de toutes vos positions, converties en CAD.',
    unknown: 'Devise inconnue',
    holdings: (label: string, amount: string) => `Avoirs ${label}\u00a0: ${amount}`,
    notConverted: '  (non converti)',
    rates: 'Taux appliqués',
    estimate: ' (estimation)',
    updated: ' · mis à jour ',
  },
}

interface AppliedRates {
  rates: RatesMap
  fallback: boolean
  fetchedAt: Date | null
}

/** What the total is made of, and with which rates. */
export function currencyTotalsTooltip(
  holdings: readonly Holding[],
  { rates, fallback, fetchedAt }: AppliedRates,
  unpricedCodes: readonly string[],
  language: Language,
): string {
  const text = TEXTS[language]
  const sums = valueByCurrency(holdings)
  const currencies = portfolioCurrencies(holdings).map((code) => ({
    code,
    label: code === UNKNOWN_CURRENCY ? text.unknown : code,
    factor: fxFactor(code, rates),
  }))
  const amounts = currencies.map(
    ({ code, label, factor }) =>
      text.holdings(label, formatInCurrency(sums.get(code) ?? 0, code, language)) +
      (factor === null ? text.notConverted : ''),
  )
  const applied = currencies
    .filter(({ code, factor }) => code !== 'CAD' && factor !== null)
    .map(({ label, factor }) => `1 ${label} = ${formatNumber(factor ?? 0, language, 4)} CAD`)
  const isOfToday = formatDate(fetchedAt, language) === formatDate(Date.now(), language)
  const when =
    fallback || !fetchedAt
      ? text.estimate
      : text.updated + (isOfToday ? formatTime : formatTimestamp)(fetchedAt, language)
  const explanation = fxUnpricedExplanation(unpricedCodes, language)
  return [
    text.sum,
    '',
    ...amounts,
    ...(applied.length > 0 ? ['', text.rates + when, ...applied] : []),
    ...(explanation ? ['', explanation] : []),
  ].join('\n')
}
