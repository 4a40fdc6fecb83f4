import { useEffect, useState } from 'react'
import type { ToolKey } from '../../data/toolKeys'
import { parseAmount } from '../../lib/parseAmount'
import { onStorageIdentityChange } from '../../state/identity/storageIdentity'
import { readToolConfig } from '../../state/toolStorage/toolStorage'

/** The price of the home in another calculator's saved form; null without one. */
export function readSavedHomePrice(tool: ToolKey): number | null {
  const saved = readToolConfig(tool)?.homePrice
  const price = typeof saved === 'string' || typeof saved === 'number' ? parseAmount(String(saved)) : 0
  return Math.round(price) > 0 ? price : null
}

const readBoth = () => ({ mortgage: readSavedHomePrice('mortgage'), rentbuy: readSavedHomePrice('rentbuy') })

/** The saved prices at the moment when the calculator opened, or when it became known who is signed in. */
export function useSavedHomePrices() {
  const [prices, setPrices] = useState(readBoth)
  useEffect(() => onStorageIdentityChange(() => setPrices(readBoth())), [])
  return prices
}
