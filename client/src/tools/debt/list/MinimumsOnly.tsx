import { type DebtEntry, minimumPaymentDue } from '../../../engines/debts/minimumPayments'
import { summarizeMinimumsOnly } from '../../../engines/debts/minimumsOnly'
import { formatCurrency } from '../../../lib/format'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { useSharedProfile } from '../../../state/sharedProfile/sharedProfileContext'
import { InfoTip } from '../../../ui/tooltip/InfoTip'
import { type DebtRow, debtEntries, isBeingPaid } from './debts'
import './list.css'
import { TEXTS } from './texts'

/** What lies over a whole cent by less than a millionth is only the computer's way to write it. */
const upToTheCent = (amount: number) => Math.ceil(amount * 100 - 1e-6) / 100

/** What the debts cost when nothing but their minimums is ever paid, and which of them would never end. */
export function MinimumsOnly({ debts }: { debts: readonly DebtRow[] }) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { province } = useSharedProfile()
  const paid = debtEntries(debts, province, language).filter(isBeingPaid)
  if (paid.length === 0) return null
  const {
    totalBalance,
    totalPaidIfMinimums,
    totalInterestIfMinimums,
    nonClearingDebts,
    neverDecreasingDebts,
  } = summarizeMinimumsOnly(paid)
  const money = (amount: number, decimals = 0) => formatCurrency(amount, language, { decimals })

  const lineOf = (debt: DebtEntry) => {
    const interest = debt.balance * debt.monthlyRate
    return neverDecreasingDebts.includes(debt)
      ? text.neverDrops(debt.name, money(upToTheCent(interest), 2), money(upToTheCent(interest + 1), 2))
      : text.dropsSlowly(debt.name, money(minimumPaymentDue(debt) - interest, 2))
  }
  return (
    <>
      <dl className="debt-list__totals">
        <div>
          <dt>{text.totalOwed}</dt>
          <dd data-ph-mask="">{money(totalBalance)}</dd>
        </div>
        <div>
          <dt>
            {text.totalCost} <InfoTip text={text.totalCostTip} />
          </dt>
          {nonClearingDebts.length > 0 ? (
            <dd data-never="">
              <span aria-hidden>∞</span>
              <span className="visually-hidden">{text.never}</span>
            </dd>
          ) : (
            <dd data-ph-mask="">
              {money(totalPaidIfMinimums)}{' '}
              <small>{text.ofWhichInterest(money(totalInterestIfMinimums))}</small>
            </dd>
          )}
        </div>
      </dl>
      {nonClearingDebts.length > 0 && (
        <div className="debt-list__warning" data-ph-mask="">
          <p>
            <span aria-hidden>⚠ </span>
            {text.neverClears}
          </p>
          <ul>
            {nonClearingDebts.map((debt) => (
              <li key={debt.id}>{lineOf(debt)}</li>
            ))}
          </ul>
        </div>
      )}
    </>
  )
}
