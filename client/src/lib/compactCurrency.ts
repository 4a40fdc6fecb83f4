import type { Language } from './language'

/** The smallest amount of each unit: half a thousand of the unit below would round up to it. */
const UNITS = [
  { from: 999_500_000_000, size: 1e12, suffix: { en: 'T', fr: 'T' }, leastDecimals: 1 },
  { from: 999_500_000, size: 1e9, suffix: { en: 'B', fr: 'G' }, leastDecimals: 1 },
  { from: 999_500, size: 1e6, suffix: { en: 'M', fr: 'M' }, leastDecimals: 1 },
  { from: 1_000, size: 1e3, suffix: { en: 'k', fr: 'k' }, leastDecimals: 0 },
]

/** As few decimals as say it exactly, two at most; else the least number, rounded half up. */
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
  /** With a "+" before gains. */
  signed?: boolean
}

/** Money in little room: $1.25k, $12k, $1.2M; 1,25 k$ in French. */
export function formatCompactCurrency(value: number, { language, signed = false }: CompactOptions): string {
  const exact = Number.isFinite(value) ? Math.abs(value) : 0
  // Small amounts are written to the cent: rounded first, 999.999 is a thousand and -0.001 has no sign.
  const amount = exact < 1_000 ? Number(exact.toFixed(2)) : exact
  const sign = value < 0 && amount > 0 ? '-' : signed && value > 0 && amount > 0 ? '+' : ''
  const unit = UNITS.find(({ from }) => amount >= from)
  const digits = unit ? shortest(amount / unit.size, unit.leastDecimals) : String(amount)
  const suffix = unit?.suffix[language] ?? ''
  return language === 'fr'
    ? `${sign}${digits.replace('.', ',')}\u00a0${suffix}$`
    : `${sign}$${digits}${suffix}`
}
