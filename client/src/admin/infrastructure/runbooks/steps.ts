/** They come as a list, or as the JSON text of one. Anything else gives none. */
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
