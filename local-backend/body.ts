import type { Context } from 'hono'
import { invalid } from './refusal'

interface Kinds {
  text: string
  number: number
  boolean: boolean
  object: Record<string, unknown>
  list: unknown[]
  null: null
}
type Kind = keyof Kinds
type Fields = Readonly<Record<string, readonly Kind[]>>

type Checked<F extends Fields> = {
  -readonly [Name in keyof F as Name extends `${string}?` ? never : Name]: Kinds[F[Name][number]]
} & {
  -readonly [Name in keyof F as Name extends `${infer Optional}?` ? Optional : never]?: Kinds[F[Name][number]]
}

const kindOf = (value: unknown): Kind | 'nothing' => {
  if (value === undefined) return 'nothing'
  if (value === null) return 'null'
  if (Array.isArray(value)) return 'list'
  if (typeof value === 'string') return 'text'
  if (typeof value === 'number' && !Number.isFinite(value)) return 'nothing'
  return typeof value as Kind
}

/** More than any record needs. One with thousands of levels can be read, but storing it would break the backend down. */
const MAX_LEVELS = 100

const isDeeperThan = (levels: number, value: unknown): boolean =>
  typeof value === 'object' &&
  value !== null &&
  (levels === 0 || Object.values(value).some((inner) => isDeeperThan(levels - 1, inner)))

/** Reads the request's body, which must be a JSON object. */
export async function readRecord(c: Context): Promise<Record<string, unknown>> {
  let body: unknown
  try {
    body = JSON.parse(await c.req.text())
  } catch {
    throw invalid('The body is not JSON.')
  }
  if (kindOf(body) !== 'object') throw invalid('The body is not a JSON record.')
  if (isDeeperThan(MAX_LEVELS, body)) throw invalid('The body has too many levels.')
  return body as Record<string, unknown>
}

/**
 * Returns only the named fields, after checking their types. A name that ends in "?" may be missing, and the type
 * "null" allows null.
 */
export function checkFields<const F extends Fields>(record: Record<string, unknown>, fields: F): Checked<F> {
  const checked: Record<string, unknown> = {}
  for (const [field, kinds] of Object.entries(fields)) {
    const optional = field.endsWith('?')
    const name = optional ? field.slice(0, -1) : field
    const kind = kindOf(Object.hasOwn(record, name) ? record[name] : undefined)
    if (kind === 'nothing' ? !optional : !kinds.includes(kind)) {
      throw invalid(`${name} must be ${kinds.join(' or ')}.`, { field: name })
    }
    if (kind !== 'nothing') checked[name] = record[name]
  }
  return checked as Checked<F>
}
