/** Reads the steps, which are either a list or the JSON text of one. Anything else gives an empty list. */
export function readSteps(steps: unknown): string[] {
  let list = steps
  if (typeof steps === 'string') {
    try {
      list = JSON.parse(steps)
    } catch {
      return []
    }
  }
  return Array.isArray(list) ? list.filter((step) => typeof step === 'string') : []
}
