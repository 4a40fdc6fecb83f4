import type { AllocationView } from '../../engines/allocation/allocation'

/** The colour of a category is its place here, so it stays the same whatever else is held. */
const COLOR_ORDER: Record<AllocationView, string> = {
  sector:
    'technology financials healthcare consumercyclical communicationservices industrials energy consumerdefensive basicmaterials utilities realestate semiconductors other etf etfother corporatebonds governmentbonds commodity sectorcommodity alternativeprivate cash unknown',
  country:
    'canada unitedstates usa us international europe emergingmarkets asia unitedkingdom japan china australia cash other unknown',
  assetClass: 'stock etf bond reit cash commodity',
}

export function colorIndexOf(view: AllocationView, key: string): number {
  const plain = key.toLowerCase().replace(/[^a-z0-9]/g, '')
  const order = COLOR_ORDER[view].split(' ')
  const index = order.indexOf(plain)
  if (index >= 0) return index
  // A category that isn't in the list gets a colour from its name, always the same one.
  const hash = Array.from(plain).reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 2 ** 32, 0)
  return order.length + (hash % 997)
}

export const allocationColor = (view: AllocationView, key: string, palette: readonly string[]) =>
  palette[colorIndexOf(view, key) % palette.length] ?? 'currentColor'
