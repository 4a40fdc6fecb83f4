/** For what comes from outside: a parsed text, a stored value. A list isn't a record. */
export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
