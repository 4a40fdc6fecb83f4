export interface NetWorth {
  assets: number
  debts: number
  net: number
  /** Debts in percent of what is owned; null where nothing is. */
  debtRatioPct: number | null
}

const sumOf = (amounts: readonly number[]) => amounts.reduce((sum, amount) => sum + amount, 0)

/** Everything that is owned, less everything that is owed. */
export function netWorthOf(owned: readonly number[], owed: readonly number[]): NetWorth {
  const assets = sumOf(owned)
  const debts = sumOf(owed)
  return { assets, debts, net: assets - debts, debtRatioPct: assets > 0 ? (debts / assets) * 100 : null }
}
