const DAY_MS = 24 * 3_600_000
const MOST = 2000

/** Counts the securities whose prices were asked for within a day, each once. */
export function countTickers(now: () => number) {
  const askedAt = new Map<string, number>()
  let dropped = 0
  const forgetOld = () => {
    for (const [ticker, at] of askedAt) if (now() - at >= DAY_MS) askedAt.delete(ticker)
    if (askedAt.size < MOST) dropped = 0
  }
  return {
    count(tickers: readonly string[]) {
      for (const given of tickers) {
        const ticker = given.trim().toUpperCase()
        if (askedAt.size >= MOST && !askedAt.has(ticker)) forgetOld()
        if (askedAt.size >= MOST && !askedAt.has(ticker)) dropped++
        else askedAt.set(ticker, now())
      }
    },
    read() {
      forgetOld()
      return { count: askedAt.size, most: MOST, dropped }
    },
  }
}
