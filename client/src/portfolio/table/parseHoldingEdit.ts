const positive = (text: string) => {
  const value = text.trim() === '' ? Number.NaN : Number(text)
  return value > 0 ? value : null
}

/** What was typed into a row; null when the shares are no count. A price that is none leaves the old one. */
export function parseHoldingEdit(sharesText: string, priceText: string) {
  const shares = positive(sharesText)
  return shares === null ? null : { shares, price: positive(priceText) ?? undefined }
}
