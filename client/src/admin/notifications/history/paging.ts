export const HISTORY_PAGE_SIZES = [10, 25, 50, 100] as const

/** The position of a page among all entries that match. */
export interface Place {
  total: number
  limit: number
  offset: number
}

/** "21–23 of 23" */
export const historyRangeLabel = ({ total, limit, offset }: Place) =>
  total === 0 ? 'No broadcasts' : `${offset + 1}–${Math.min(offset + limit, total)} of ${total}`

export function pageOf({ total, limit, offset }: Place) {
  const pages = Math.max(1, Math.ceil(total / limit))
  return { current: Math.min(Math.floor(offset / limit) + 1, pages), pages }
}
