// What a calculator's form holds. Everything is kept as the text that was typed or chosen; a calculation reads it.

export interface FormField<T extends string = string> {
  initial: T
  /** Undefined for what a damaged or older record holds in its place: the field then keeps its default. */
  read: (stored: unknown) => T | undefined
}

export type FormFields = Readonly<Record<string, FormField>>
export type FormValues<F extends FormFields> = { [K in keyof F]: F[K]['initial'] }

/** An amount, a rate, a name. */
export const entry = (initial = ''): FormField => ({
  initial,
  read: (stored) => (typeof stored === 'string' || typeof stored === 'number' ? String(stored) : undefined),
})

/** One of a few. */
export const choice = <const T extends string>(options: readonly T[], initial: NoInfer<T>): FormField<T> => ({
  initial,
  read: (stored) => options.find((option) => option === stored),
})

export const initialValues = <F extends FormFields>(fields: F) =>
  Object.fromEntries(Object.entries(fields).map(([name, { initial }]) => [name, initial])) as FormValues<F>

/** The values of a stored record, over the given ones. */
export function readValues<F extends FormFields>(
  fields: F,
  record: Readonly<Record<string, unknown>>,
  defaults: FormValues<F>,
): FormValues<F> {
  const read = Object.entries(fields).map(([name, field]) => [
    name,
    field.read(record[name]) ?? defaults[name],
  ])
  return Object.fromEntries(read) as FormValues<F>
}
