import type { Language } from './language'

/** The smallest amount that is written in each unit: 999.5 million would round to 1,000 million, so it is a billion. */
const UNITS = [
  { from: 999_500_000_000, size: 1e12, suffix: { en: 'T', fr: 'T' }, leastDecimals: 1 },
  { from: 999_500_000, size: 1e9, suffix: { en: 'B', fr: 'G' }, leastDecimals: 1 },
  { from: 999_500, size: 1e6, suffix: { en: 'M', fr: 'M' }, leastDecimals: 1 },
  { from: 1_000, size: 1e3, suffix: { en: 'k', fr: 'k' }, leastDecimals: 0 },
]

/**
 * The fewest decimals that give the exact value, at most two. If two aren't enough: the least number, rounded half up.
 */
function shortest(value: number, leastDecimals: number): string {
  for (let decimals = leastDecimals; decimals <= 2; decimals++) {
    const text = value.toFixed(decimals)
    if (Math.abs(Number(text) - value) < 1e-9 * value) return text
  }
  const scale = 10 ** leastDecimals
  return (Math.floor(value * scale + 0.5) / scale).toFixed(leastDecimals)
}

interface CompactOptions {
  language: Language
  /** Writes a "+" before gains. */
  signed?: boolean
}

/** A short form for narrow places: $1.25k, $12k, $1.2M; 1,25 k$ in French. */
export function formatCompactCurrency(value: number, { language, signed = false }: CompactOptions): string {
  const exact = Number.isFinite(value) ? Math.abs(value) : 0
  // Amounts under 1,000 are rounded to the cent first: 999.999 then counts as a thousand, and -0.001 has no sign.
  const amount = exact < 1_000 ? Number(exact.toFixed(2)) : exact
  const sign = value < 0 && amount > 0 ? '-' : signed && value > 0 && amount > 0 ? '+' : ''
  const unit = UNITS.find(({ from }) => amount >= from)
  const digits = unit ? shortest(amount / unit.size, unit.leastDecimals) : String(amount)
  const suffix = unit?.suffix[language] ?? ''
  return language === 'fr'
    ? `${sign}${digits.replace('.', ',')}\u00a0${suffix}$`
    : `${sign}$${digits}${suffix}`
}
