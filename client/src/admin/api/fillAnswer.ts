import { isRecord } from '../../lib/record'

/**
 * The empty values for an answer: one for each field, and for each list one such item. A function reads its part by
 * itself. Fields that may be missing by their type need no entry, unless they contain something that does.
 */
export type Blank<T> = ((given: unknown) => T) | BlankValue<T>
type BlankValue<T> = T extends readonly (infer Item)[]
  ? readonly Blank<Item>[]
  : T extends object
    ? { readonly [Name in keyof T]: Blank<T[Name]> }
    : T

const isThere = (value: unknown) => value !== null && value !== undefined

function fill(given: unknown, blank: unknown): unknown {
  if (typeof blank === 'function') return blank(given)
  if (Array.isArray(blank)) {
    return Array.isArray(given) ? given.filter(isThere).map((item) => fill(item, blank[0])) : []
  }
  if (!isRecord(blank)) return given ?? blank
  const fields = Object.entries(isRecord(given) ? given : {}).filter(([, value]) => isThere(value))
  const present = Object.fromEntries(fields)
  const expected = Object.entries(blank).map(([name, value]) => [name, fill(present[name], value)])
  return { ...present, ...Object.fromEntries(expected) }
}

/** Completes an answer, since another backend may leave out fields without a value, or send null for them. */
export const fillAnswer = <T>(given: unknown, blank: Blank<T>) => fill(given, blank) as T

/** For a part that is either complete or missing. */
export const orNull =
  <T extends object>(blank: Blank<T>) =>
  (given: unknown): T | null =>
    isThere(given) ? fillAnswer(given, blank) : null

export const orNothing =
  <T extends object>(blank: Blank<T>) =>
  (given: unknown): T | undefined =>
    isThere(given) ? fillAnswer(given, blank) : undefined
