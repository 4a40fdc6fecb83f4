const positive = (text: string) => {
  const value = text.trim() === '' ? Number.NaN : Number(text)
  return value > 0 ? value : null
}

/** Reads what was typed into a row. Null if the number of shares is invalid; an invalid price leaves the old one. */
export function parseHoldingEdit(sharesText: string, priceText: string) {
  const shares = positive(sharesText)
  return shares === null ? null : { shares, price: positive(priceText) ?? undefined }
}
