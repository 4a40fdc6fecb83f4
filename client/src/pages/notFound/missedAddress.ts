/** What kind of page was asked for, without the rest of the address, which may say more about a person. */
export function segmentOf(path: string): string {
  const [first = ''] = path
    .replace(/[?#].*$/s, '')
    .split('/')
    .filter(Boolean)
  let segment = first
  try {
    segment = decodeURIComponent(first)
  } catch {
    // Half an escape: as it was typed.
  }
  return segment.slice(0, 40)
}

/** The site whose link led here; empty when there is none, or none that can be read. */
export const referrerHost = () => (URL.canParse(document.referrer) ? new URL(document.referrer).host : '')
