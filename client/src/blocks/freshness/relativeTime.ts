/** How long ago, in a few letters. What lies ahead counts as now. */
export function formatRelativeTime(
  time: Date | string | number,
  isFrench: boolean,
  nowMs = Date.now(),
): string {
  const seconds = Math.max(0, Math.floor((nowMs - new Date(time).getTime()) / 1000))
  if (seconds < 60) return isFrench ? "à l'instant" : 'just now'
  const minutes = Math.floor(seconds / 60)
  if (minutes < 60) return isFrench ? `il y a ${minutes} min` : `${minutes} min ago`
  const hours = Math.floor(minutes / 60)
  if (hours < 24) return isFrench ? `il y a ${hours} h` : `${hours}h ago`
  const days = Math.floor(hours / 24)
  return isFrench ? `il y a ${days} j` : `${days}d ago`
}
