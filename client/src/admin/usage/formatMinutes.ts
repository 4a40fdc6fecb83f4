const MINUTE_MS = 60_000

/** "59 min", "2 h 5 min". Only full minutes count. */
export function formatMinutes(ms: number): string {
  const minutes = Math.floor(ms / MINUTE_MS)
  return minutes < 60 ? `${minutes} min` : `${Math.floor(minutes / 60)} h ${minutes % 60} min`
}
