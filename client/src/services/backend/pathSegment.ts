/**
 * A text from outside as one segment of a path, so that it can't name another endpoint. Browsers resolve "." and
 * ".." even when they are encoded: these two are encoded twice, and the backend finds nothing by that name.
 */
export function pathSegment(text: string): string {
  if (text === '.' || text === '..') return text.replaceAll('.', '%252E')
  // Half of an emoji that was cut in two would make the encoding throw.
  return encodeURIComponent(text.replace(/\p{Surrogate}/gu, '\ufffd'))
}
