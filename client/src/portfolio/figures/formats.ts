import { formatCompactCurrency } from '../../lib/compactCurrency'
import {
  formatCurrency,
  formatInCurrency,
  formatNumber,
  formatPercent,
  isSmallUnit,
  rounded,
} from '../../lib/format'
import { type Language, localeOf } from '../../lib/language'

/** A percentage with exactly 2 decimals and no grouping: 12.30%, 12,30 %. */
export const formatKpiPercent = (percent: number, language: Language) => formatPercent(percent, language, 2)

const moneyFormats = new Map<string, Intl.NumberFormat>()

/** An amount in its own currency, with as many decimals as that currency has. */
export function formatHoldingMoney(amount: number, currency: string, language: Language): string {
  if (isSmallUnit(currency)) return formatInCurrency(amount, currency, language)
  const key = `${language} ${currency}`
  let format = moneyFormats.get(key)
  if (!format) {
    try {
      format = new Intl.NumberFormat(`${language}-CA`, {
        style: 'currency',
        currency,
        // A loss that rounds to nothing has no sign.
        signDisplay: 'negative',
      })
    } catch {
      // The browser doesn't know the code.
      return formatInCurrency(amount, currency, language)
    }
    moneyFormats.set(key, format)
  }
  return format.format(amount)
}

const shareFormat = (language: Language) =>
  new Intl.NumberFormat(localeOf(language), { maximumFractionDigits: 4 })
const SHARE_FORMATS = { en: shareFormat('en'), fr: shareFormat('fr') }

export const formatShareCount = (shares: number, language: Language) =>
  Number.isFinite(shares) ? SHARE_FORMATS[language].format(shares) : '0'

/** Percent of the portfolio. What isn't 0 but rounds to it is "<0.1%". */
export function formatWeight(weight: number, language: Language) {
  const isTrace = weight > 0 && weight < 0.05
  if (!isTrace) return formatPercent(weight, language, 1)
  return language === 'fr' ? '<\u00a00,1\u00a0%' : '<0.1%'
}

/** Small companies in whole dollars, larger ones in a short form. */
export const formatMarketCap = (amount: number, language: Language) =>
  amount >= 1_000_000 ? formatCompactCurrency(amount, { language }) : formatCurrency(amount, language)

/** Puts a "+" before gains and zero; `decimals` is how many the text has. */
export const signed = (text: string, amount: number, decimals = 2) =>
  rounded(amount, decimals) >= 0 ? `+${text}` : text

export const formatPe = (pe: number, language: Language) =>
  `${language === 'fr' ? 'C/B' : 'PE'} ${formatNumber(pe, language, 1)}`

export const formatBeta = (beta: number, language: Language) => `β ${formatNumber(beta, language, 2)}`
