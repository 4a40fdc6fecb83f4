import { readAddress } from '../../lib/readAddress'

/** The first part of the address that wasn't found. The rest is left out, since it could say more about a person. */
export function segmentOf(path: string): string {
  const [first = ''] = path
    .replace(/[?#].*$/s, '')
    .split('/')
    .filter(Boolean)
  let segment = first
  try {
    segment = decodeURIComponent(first)
  } catch {
    // An incomplete escape, such as "%E": the part stays as it was typed.
  }
  return segment.slice(0, 40)
}

/** The site whose link led here; empty when there is none, or none that can be read. */
export const referrerHost = () => readAddress(document.referrer)?.host ?? ''
