import type { BracketWire } from '../../../data/wire/admin/dataSources'
import type { Reader } from './problems'

/** A line of the table, as it is typed. */
export interface BracketLine {
  min: string
  max: string
  rate: string
}

export const EMPTY_LINE: BracketLine = { min: '0', max: '', rate: '' }

/** The approved table, ready to be changed. */
export function initialBracketLines(approved: unknown): readonly BracketLine[] {
  const brackets = Array.isArray(approved) ? (approved as Partial<BracketWire>[]) : []
  if (brackets.length === 0) return [EMPTY_LINE]
  return brackets.map(({ min = 0, max, rate }) => ({
    min: String(min),
    max: Number.isFinite(max) ? String(max) : '',
    rate: String(rate ?? ''),
  }))
}

/** The next one begins where the last one ends. */
export const withNextLine = (lines: readonly BracketLine[]): readonly BracketLine[] => [
  ...lines,
  { ...EMPTY_LINE, min: lines.at(-1)?.max || '0' },
]

/** Nothing was entered: the approved table stays. */
const isLeftEmpty = ([line, ...others]: readonly BracketLine[]) =>
  others.length === 0 && !line?.max.trim() && !line?.rate.trim() && ['', '0'].includes(line?.min.trim() ?? '')

/** Reads the table that will be sent. Null if there is none, or if an entry was refused. */
export function readBrackets(
  lines: readonly BracketLine[],
  reader: Reader,
  place: string,
  label: string,
): BracketWire[] | null {
  if (isLeftEmpty(lines)) return null
  const { bracketCell, notDecimal } = reader.text
  return lines.map(({ min, max, rate }, index) => {
    const cell = (part: keyof BracketLine, typed: string) =>
      reader.number(typed, `${place} ${index} ${part}`, bracketCell[part](label, index + 1))
    const bracket = {
      min: cell('min', min),
      max: max.trim() === '' ? null : cell('max', max),
      rate: cell('rate', rate),
    }
    // Rates are fractions: somebody has typed "15" for 15%.
    if (bracket.rate > 1) {
      reader.refuse(`${place} ${index} rate`, notDecimal(bracketCell.rate(label, index + 1)))
    }
    return bracket
  })
}
