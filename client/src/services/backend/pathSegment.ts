/**
 * A text from outside as one segment of a path, so that it can't name another endpoint. Browsers resolve "." and
 * ".." even when they are encoded: these two are encoded twice, and the backend finds nothing by that name.
 */
export const pathSegment = (text: string) =>
  text === '.' || text === '..' ? text.replaceAll('.', '%252E') : encodeURIComponent(text)
