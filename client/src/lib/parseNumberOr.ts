/** The number that a stored or typed text begins with, or the fallback. */
export function parseNumberOr(value: string | number | null | undefined, fallback: number): number {
  const number = Number.parseFloat(String(value ?? ''))
  return Number.isFinite(number) ? number : fallback
}
