import type {
  BracketWire,
  ManualEntryContextWire,
  ManualFieldWire,
  ManualValueWire,
} from '../../../data/wire/admin/dataSources'
import type { Language } from '../../../lib/language'
import { isRecord } from '../../../lib/record'
import { type BracketLine, initialBracketLines, readBrackets } from './brackets'
import { nextYear, readYear } from './numbers'
import { createReader, type Problem, type Reader } from './problems'

/** What is typed into a field: one number, the number of one more year, or a table of brackets. */
export type Entry =
  | { kind: 'number'; text: string }
  | { kind: 'yearly'; year: string; value: string }
  | { kind: 'brackets'; lines: readonly BracketLine[] }

export interface EntryField {
  /** The id of the field within the form. */
  place: string
  sourceKey: string
  fieldName: string
  meta: Partial<ManualFieldWire>
  /** The approved value; for a figure with provinces, that of its own province. */
  approved: unknown
  start: Entry
}

/** The entered values, by source and field. */
export type Entered = Readonly<Record<string, Readonly<Record<string, ManualValueWire>>>>

/** Fields with a value for each year, though their format doesn't say so. */
const YEARLY_FIELDS: readonly string[] = ['TFSA_LIMITS']

const DISPLAY_ORDER: readonly Entry['kind'][] = ['number', 'yearly', 'brackets']

function startOf(fieldName: string, format: string | undefined, approved: unknown): Entry {
  if (format === 'brackets') return { kind: 'brackets', lines: initialBracketLines(approved) }
  if (format === 'year-keyed' || YEARLY_FIELDS.includes(fieldName)) {
    return { kind: 'yearly', year: nextYear(), value: '' }
  }
  const isShown = typeof approved === 'number' || typeof approved === 'string'
  return { kind: 'number', text: isShown ? String(approved) : '' }
}

/** The fields of a form as they begin, single numbers first and tables last. */
export function entryFields({ fields, meta, values }: ManualEntryContextWire): EntryField[] {
  const all = fields.map(({ sourceKey, fieldName }): EntryField => {
    const fieldMeta: Partial<ManualFieldWire> = meta[sourceKey]?.[fieldName] ?? {}
    const { provinceCode, format } = fieldMeta
    const value: unknown = values[sourceKey]?.[fieldName]
    const approved = provinceCode && isRecord(value) ? value[provinceCode] : value
    return {
      place: `${sourceKey} ${fieldName}`,
      sourceKey,
      fieldName,
      meta: fieldMeta,
      approved,
      start: startOf(fieldName, format, approved),
    }
  })
  return DISPLAY_ORDER.flatMap((kind) => all.filter(({ start }) => start.kind === kind))
}

export const fieldLabel = ({ meta, fieldName }: EntryField, language: Language) =>
  (language === 'fr' ? meta.labelFr : meta.label) || fieldName

/** Null if nothing was entered, or if the entry was refused. */
function readEntry(
  field: EntryField,
  entry: Entry,
  reader: Reader,
  language: Language,
): ManualValueWire | null {
  const { place, approved, meta } = field
  const label = fieldLabel(field, language)
  const keyed = <T extends number | readonly BracketWire[]>(value: T) =>
    (meta.provinceCode ? { [meta.provinceCode]: value } : value) as ManualValueWire
  switch (entry.kind) {
    case 'number':
      return entry.text.trim() === '' ? null : keyed(reader.number(entry.text, place, label))
    case 'brackets': {
      const brackets = readBrackets(entry.lines, reader, place, label)
      return brackets && keyed(brackets)
    }
    case 'yearly': {
      if (entry.value.trim() === '') return null
      const { text } = reader
      const value = reader.number(entry.value, `${place} value`, text.yearlyValue(label))
      const year = readYear(entry.year)
      if (year !== null) return { ...(isRecord(approved) && approved), [year]: value }
      const name = text.yearlyYear(label)
      reader.refuse(
        `${place} year`,
        entry.year.trim() === '' ? text.missing(name) : text.noYear(name, entry.year.trim()),
      )
      return null
    }
  }
}

/** Collects what will be sent. If there is a problem, nothing is. */
export function collectEntries(
  fields: readonly EntryField[],
  entries: readonly Entry[],
  language: Language,
): { data: Entered; problems: readonly Problem[] } {
  const reader = createReader(language)
  const data: Record<string, Record<string, ManualValueWire>> = {}
  for (const [index, field] of fields.entries()) {
    const value = readEntry(field, entries[index] ?? field.start, reader, language)
    if (value !== null) data[field.sourceKey] = { ...data[field.sourceKey], [field.fieldName]: value }
  }
  const isEmpty = reader.problems.length === 0 && Object.keys(data).length === 0
  if (isEmpty) reader.refuse('', reader.text.nothingEntered)
  return { data, problems: reader.problems }
}
