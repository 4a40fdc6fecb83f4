// The content of a portfolio as one text, its signature. Two copies with the same signature need no sync. The signature
// of the last sync is the common base from which a merge starts. It is stored on devices, so its form must never
// change.
import { costAsEntered } from './cost'
import { isManuallyPriced, STANDARD_ACCOUNT } from './holdingRules'
import { FALLBACK_PORTFOLIO_NAME, nameOrFallback } from './portfolioName'
import type { Holding } from './types'

const SEPARATOR = '::'
const NUL = '\u0000'

/** Identifies a position: ticker and account. */
export const holdingSyncKey = ({ tickerData, accountName }: Holding) =>
  [tickerData?.ticker ?? '', accountName ?? STANDARD_ACCOUNT].join(SEPARATOR)

/** What a person has entered for the holding. Market prices aren't part of it. */
export function holdingSyncValue(holding: Holding): string {
  const { shares, merOverride, tickerData, statementPrice } = holding
  const parts = [shares ?? 0, costAsEntered(holding) ?? '', merOverride ?? '']
  if (tickerData && isManuallyPriced(holding)) parts.push(`p=${tickerData.price ?? ''}`)
  // It stays even when the market's price counts again: each device notices that itself, and it isn't a change by the
  // person.
  else if (statementPrice) parts.push(`p=${statementPrice.price}`)
  return parts.join(SEPARATOR)
}

const entryOf = (holding: Holding) => holdingSyncKey(holding) + SEPARATOR + holdingSyncValue(holding)

const byCodeUnits = (a: string, b: string) => (a < b ? -1 : a > b ? 1 : 0)

export function portfolioSignature(name: unknown, holdings: unknown): string {
  const entries = Array.isArray(holdings) ? (holdings as Holding[]).map(entryOf) : []
  return writeSignature(nameOrFallback(name, FALLBACK_PORTFOLIO_NAME), entries)
}

/** Whether two lists in the same order have the same content. Faster than comparing their signatures. */
export const hasSameContent = (some: readonly Holding[], others: readonly Holding[]) =>
  some.length === others.length &&
  some.every((holding, i) => {
    const other = others[i]
    return other === holding || (other !== undefined && entryOf(other) === entryOf(holding))
  })

const writeSignature = (name: string, entries: string[]) =>
  name + NUL + JSON.stringify(entries.sort(byCodeUnits))

/** The signature for a name and the rows that `parseSignatureBaseline` returned. */
export const signatureOfRows = (name: string, rows: ReadonlyMap<string, readonly string[]>) =>
  writeSignature(
    name,
    [...rows].flatMap(([key, values]) => values.map((value) => key + SEPARATOR + value)),
  )

export const nameInSignature = (signature = '') => signature.slice(0, Math.max(0, signature.indexOf(NUL)))

/**
 * What was entered for each position at the last sync. There is one value for each, or several for the rare position
 * with several rows. Undefined without a readable signature.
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
    // Tickers and accounts can contain the separator, so the value is read from the end.
    const valueLength = parts.at(-1)?.startsWith('p=') ? 4 : 3
    if (parts.length < valueLength + 2) continue
    const key = parts.slice(0, -valueLength).join(SEPARATOR)
    const value = parts.slice(-valueLength).join(SEPARATOR)
    baseline.set(key, [...(baseline.get(key) ?? []), value])
  }
  return baseline
}
