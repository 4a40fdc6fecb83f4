import { formatInCurrency } from '../../lib/format'
import { holdingCurrency } from '../../state/exchangeRates/rates'
import { shownAccountName } from '../../state/portfolio/accountName'
import { accountOf, isCashHolding } from '../../state/portfolio/holdingRules'
import type { Holding, Liability } from '../../state/portfolio/types'
import type { Say } from './importRows'
import { TEXTS } from './importTexts'
import type { ImportRow } from './read/importRow'

/**
 * What a replacement does with the cash and the debts that are there. If the file doesn't tell them, they stay, unless
 * they are another broker's: those go with the securities of their account, when the file has no row for it. Nobody can
 * tell whose an account without securities is.
 */
export function sortBalances(
  rows: readonly ImportRow[],
  leavesCash: boolean,
  holdings: readonly Holding[],
  liabilities: readonly Liability[],
) {
  // The lines below a table belong to no account.
  const inFile = new Set(rows.flatMap((row) => (row.skip && !row.rawSymbol ? [] : row.accountName)))
  const securities = holdings.filter((holding) => !isCashHolding(holding))
  const leaving = new Set(securities.map(accountOf).filter((account) => !inFile.has(account)))
  const stays = (accountName: string) => leavesCash && !leaving.has(accountName)

  const balances = [
    ...holdings.filter(isCashHolding).map((holding) => ({
      kind: 'cash' as const,
      accountName: accountOf(holding),
      amount: holding.totalValue,
      currency: holdingCurrency(holding),
    })),
    ...liabilities.map((debt) => ({ ...debt, kind: 'debt' as const })),
  ]
  const gone = balances.filter(({ accountName }) => !stays(accountName) && !inFile.has(accountName))
  const remarks: Say[] = []
  if (gone.length > 0) {
    const accounts = holdings.map(accountOf)
    remarks.push((language) => {
      const named = gone.map(({ kind, accountName, amount, currency }) => {
        const account = shownAccountName(accountName, language, accounts)
        return TEXTS[language][`${kind}In`](formatInCurrency(amount, currency, language), account)
      })
      return TEXTS[language].wentAlong(named.join(', '))
    })
  }
  for (const kind of ['cash', 'debt'] as const) {
    const isGone = gone.some((balance) => balance.kind === kind)
    if (balances.some((balance) => balance.kind === kind && stays(balance.accountName))) {
      remarks.push((language) => TEXTS[language][`${kind}Stayed`](isGone))
    }
  }
  return { stays, remarks }
}
