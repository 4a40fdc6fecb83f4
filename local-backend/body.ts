import type { Context } from 'hono'
import { invalid } from './refusal'

type Kind = 'text' | 'number' | 'boolean' | 'object' | 'list'

const kindOf = (value: unknown): Kind | 'null' | 'nothing' => {
  if (value === undefined) return 'nothing'
  if (value === null) return 'null'
  if (Array.isArray(value)) return 'list'
  if (typeof value === 'string') return 'text'
  if (typeof value === 'number' && !Number.isFinite(value)) return 'nothing'
  return typeof value as Kind
}

/** The request's JSON record. */
export async function readRecord(c: Context): Promise<Record<string, unknown>> {
  let body: unknown
  try {
    body = JSON.parse(await c.req.text())
  } catch {
    throw invalid('The body is not JSON.')
  }
  if (kindOf(body) !== 'object') throw invalid('The body is not a JSON record.')
  return body as Record<string, unknown>
}

/** Checks the named fields; one that ends in "?" may be absent, "null" stands for a field that may be null. */
export function checkFields(
  record: Record<string, unknown>,
  fields: Record<string, readonly (Kind | 'null')[]>,
) {
  for (const [field, kinds] of Object.entries(fields)) {
    const optional = field.endsWith('?')
    const name = optional ? field.slice(0, -1) : field
    const kind = kindOf(Object.hasOwn(record, name) ? record[name] : undefined)
    if (kind === 'nothing' ? !optional : !kinds.includes(kind)) {
      throw invalid(`${name} must be ${kinds.join(' or ')}.`, { field: name })
    }
  }
}
