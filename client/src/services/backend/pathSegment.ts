/**
 * A text from outside as one segment of a path, so that it can't lead to another endpoint. Browsers resolve "." and
 * ".." even when they are encoded. These two are encoded twice, so the backend finds nothing by that name.
 */
export function pathSegment(text: string): string {
  if (text === '.' || text === '..') return text.replaceAll('.', '%252E')
  // Half of an emoji, from a text that was cut, would make the encoding throw.
  return encodeURIComponent(text.replace(/\p{Surrogate}/gu, '\ufffd'))
}
