// The content of a portfolio as one text. Two copies with the same text need no sync; the text of the last sync is
// what a merge starts from. It is stored on devices and must never change its form.
import { costAsEntered } from './cost'
import { isManuallyPriced, STANDARD_ACCOUNT } from './holdingRules'
import { FALLBACK_PORTFOLIO_NAME, nameOrFallback } from './portfolioName'
import type { Holding } from './types'

const SEPARATOR = '::'
const NUL = '\u0000'

/** Which position it is. */
export const holdingSyncKey = ({ tickerData, accountName }: Holding) =>
  [tickerData?.ticker ?? '', accountName ?? STANDARD_ACCOUNT].join(SEPARATOR)

/** What a person entered for it. Prices from the market don't count. */
export function holdingSyncValue(holding: Holding): string {
  const { shares, merOverride, tickerData, statementPrice } = holding
  const parts = [shares ?? 0, costAsEntered(holding) ?? '', merOverride ?? '']
  if (tickerData && isManuallyPriced(holding)) parts.push(`p=${tickerData.price ?? ''}`)
  // Also once the market's counts again: each device finds that out by itself, and it is no edit.
  else if (statementPrice) parts.push(`p=${statementPrice.price}`)
  return parts.join(SEPARATOR)
}

const entryOf = (holding: Holding) => holdingSyncKey(holding) + SEPARATOR + holdingSyncValue(holding)

const byCodeUnits = (a: string, b: string) => (a < b ? -1 : a > b ? 1 : 0)

export function portfolioSignature(name: unknown, holdings: unknown): string {
  const entries = Array.isArray(holdings) ? (holdings as Holding[]).map(entryOf) : []
  return writeSignature(nameOrFallback(name, FALLBACK_PORTFOLIO_NAME), entries)
}

/** Of two lists in the same order, without writing either down. */
export const hasSameContent = (some: readonly Holding[], others: readonly Holding[]) =>
  some.length === others.length &&
  some.every((holding, i) => {
    const other = others[i]
    return other === holding || (other !== undefined && entryOf(other) === entryOf(holding))
  })

const writeSignature = (name: string, entries: string[]) =>
  name + NUL + JSON.stringify(entries.sort(byCodeUnits))

/** The text of a name and of rows that `parseSignatureBaseline` has read. */
export const signatureOfRows = (name: string, rows: ReadonlyMap<string, readonly string[]>) =>
  writeSignature(
    name,
    [...rows].flatMap(([key, values]) => values.map((value) => key + SEPARATOR + value)),
  )

export const nameInSignature = (signature = '') => signature.slice(0, Math.max(0, signature.indexOf(NUL)))

/**
 * What was entered for each position at the last sync: one value, but for the rare position that has several rows.
 * Nothing when there is no text that can be read.
 */
export function parseSignatureBaseline(signature: string | undefined): Map<string, string[]> | undefined {
  const end = signature?.indexOf(NUL) ?? -1
  if (signature === undefined || end < 0) return undefined
  let entries: unknown
  try {
    entries = JSON.parse(signature.slice(end + 1))
  } catch {
    return undefined
  }
  if (!Array.isArray(entries)) return undefined
  const baseline = new Map<string, string[]>()
  for (const entry of entries) {
    const parts = String(entry).split(SEPARATOR)
    // Tickers and accounts may hold the separator, so the value is taken from the end.
    const valueLength = parts.at(-1)?.startsWith('p=') ? 4 : 3
    if (parts.length < valueLength + 2) continue
    const key = parts.slice(0, -valueLength).join(SEPARATOR)
    const value = parts.slice(-valueLength).join(SEPARATOR)
    baseline.set(key, [...(baseline.get(key) ?? []), value])
  }
  return baseline
}
