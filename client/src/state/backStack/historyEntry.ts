import { isRecord } from '../../lib/record'

/** Which calculator a history entry belongs to. The router keeps what it is given under a name of its own. */
export function toolOfEntry(state: unknown): string | undefined {
  if (!isRecord(state)) return undefined
  const tool = state.tool ?? (isRecord(state.usr) ? state.usr.tool : undefined)
  return typeof tool === 'string' ? tool : undefined
}
