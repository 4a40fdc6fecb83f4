/**
 * Price sources write some tickers in another way than files: "BRK-B" as "BRK.B", and the fund "TDB900" as "TDB900.TO".
 * Somebody's own list may have small letters.
 */
export const plainTicker = (ticker: string) =>
  ticker
    .toUpperCase()
    .replace(/(\d)\.TO$/, '$1')
    .replaceAll('.', '-')
