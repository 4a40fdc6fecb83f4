import type { TickerData } from './types'

/** The person who looks at the prices. Guests see the last close. */
export interface PriceViewer {
  signedIn: boolean
}

export const priceMode = ({ signedIn }: PriceViewer) => (signedIn ? 'live' : 'lastClose')

const isPositive = (price: number | undefined): price is number =>
  price !== undefined && Number.isFinite(price) && price > 0

const atLastClose = (data: TickerData, price: number): TickerData =>
  data.price === price ? data : { ...data, price, _isLastClose: true }

/** A quote with the price that this person is allowed to see. */
export function tickerDataForViewer(data: TickerData, viewer: PriceViewer, marketOpen: boolean): TickerData {
  if (priceMode(viewer) === 'live') return data
  if (isPositive(data.lastClose)) return atLastClose(data, data.lastClose)
  if (!marketOpen) return data
  const earlier = [data.previousClose, data.openingPrice].find(isPositive)
  return earlier === undefined ? data : atLastClose(data, earlier)
}

/** Whether the prices on the screen are current, so that they can show today's change. */
export const pricesAreCurrent = (viewer: PriceViewer, marketOpen: boolean) =>
  priceMode(viewer) === 'live' || !marketOpen
