/** For what comes from outside: a parsed text, a stored value. Lists are no records. */
export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
