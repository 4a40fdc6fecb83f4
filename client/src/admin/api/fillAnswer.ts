import { isRecord } from '../../lib/record'

/**
 * What an answer says when it says nothing: each field as it is without a value, and in each list one such item. A
 * function reads its part by itself. What may be missing by its type needs no line, unless something is inside it.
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

/** An answer with everything that its type promises: another backend may leave out what it has none of, or say null. */
export const fillAnswer = <T>(given: unknown, blank: Blank<T>) => fill(given, blank) as T

/** For a part that is there as a whole or not at all. */
export const orNull =
  <T extends object>(blank: Blank<T>) =>
  (given: unknown): T | null =>
    isThere(given) ? fillAnswer(given, blank) : null

export const orNothing =
  <T extends object>(blank: Blank<T>) =>
  (given: unknown): T | undefined =>
    isThere(given) ? fillAnswer(given, blank) : undefined
