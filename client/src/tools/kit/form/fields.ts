import { isRecord } from '../../../lib/record'

// What a calculator's form holds. Figures are kept as the text that was typed; a calculation reads it.

export interface FormField<T = unknown> {
  initial: T
  /** Reads a stored value. Undefined for one that is damaged or too old: the field then keeps its default. */
  read: (stored: unknown) => T | undefined
  /** Converts a value for storage. Without it, the value itself is stored. */
  write?(value: T): unknown
}

export type FormFields = Readonly<Record<string, FormField>>
export type FormValues<F extends FormFields> = { [K in keyof F]: F[K]['initial'] }

/** An amount, a rate, a name. */
export const entry = (initial = ''): FormField<string> => ({
  initial,
  read: (stored) => (typeof stored === 'string' || typeof stored === 'number' ? String(stored) : undefined),
})

/** One of a few choices. */
export const choice = <const T extends string>(options: readonly T[], initial: NoInfer<T>): FormField<T> => ({
  initial,
  read: (stored) => options.find((option) => option === stored),
})

/** Whether answers and lists are stored as a text or as they are. Most records hold only texts. */
type KeptAs = 'text' | 'value'

export const yesNo = (initial: boolean, keptAs: KeptAs = 'text'): FormField<boolean> => ({
  initial,
  read: (stored) => [true, false].find((answer) => stored === answer || stored === String(answer)),
  write: (answer) => (keptAs === 'text' ? String(answer) : answer),
})

export type RowId = string | number
export type Row<F extends FormFields> = FormValues<F> & { readonly id: RowId }

/** A new id: the current time, or one more than the highest id, if rows are added faster than the clock counts. */
export const nextRowId = (taken: Iterable<RowId>): RowId =>
  Math.max(Date.now(), ...Array.from(taken, (id) => (Number(id) || 0) + 1))

/** Undefined if the text isn't JSON. */
export function parsed(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}

/** Several of a kind: debts, people, lines of a budget. A damaged row keeps what can be read of it. */
export const rows = <F extends FormFields>(
  row: F,
  initial: readonly Row<F>[] = [],
  keptAs: KeptAs = 'text',
): FormField<readonly Row<F>[]> => ({
  initial,
  read(stored) {
    const list = typeof stored === 'string' ? parsed(stored) : stored
    if (!Array.isArray(list)) return undefined
    const taken = new Set<RowId>()
    return list.filter(isRecord).map((record) => {
      const isOwn = (typeof record.id === 'string' || typeof record.id === 'number') && !taken.has(record.id)
      const id = isOwn ? (record.id as RowId) : nextRowId(taken)
      taken.add(id)
      return { ...readValues(row, record, initialValues(row)), id }
    })
  },
  write(list) {
    const records = list.map((values) => ({ id: values.id, ...storedRecord(row, values) }))
    return keptAs === 'text' ? JSON.stringify(records) : records
  },
})

const mapFields = <F extends FormFields>(fields: F, valueOf: (name: string, field: FormField) => unknown) =>
  Object.fromEntries(Object.entries(fields).map(([name, field]) => [name, valueOf(name, field)]))

export const initialValues = <F extends FormFields>(fields: F) =>
  mapFields(fields, (_, { initial }) => initial) as FormValues<F>

/** The given values, replaced by those of a stored record where it has any. */
export const readValues = <F extends FormFields>(
  fields: F,
  record: Readonly<Record<string, unknown>>,
  defaults: FormValues<F>,
) => mapFields(fields, (name, field) => field.read(record[name]) ?? defaults[name]) as FormValues<F>

/** The values as they are stored. A field whose `write` returns undefined is left out. */
export const storedRecord = <F extends FormFields>(fields: F, values: FormValues<F>) =>
  Object.fromEntries(
    Object.entries(fields)
      .map(([name, field]) => [name, field.write ? field.write(values[name]) : values[name]] as const)
      .filter(([, stored]) => stored !== undefined),
  )
