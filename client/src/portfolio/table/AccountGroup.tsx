import { ChevronDown } from 'lucide-react'
import {
  type ComponentProps,
  type MouseEvent,
  type ReactNode,
  useCallback,
  useDeferredValue,
  useMemo,
  useState,
} from 'react'
import { formatCurrency } from '../../lib/format'
import { formatShareText } from '../../lib/shareText'
import { useExchangeRate } from '../../state/exchangeRates/exchangeRateContext'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import type { Holding, Liability } from '../../state/portfolio/types'
import { holdingValueCad, owedCad, type Valuation, valueCad } from '../../state/portfolio/valuation/valuation'
import { HoldingCards } from '../cards/HoldingCards'
import type { ColumnSettings, SectionId } from '../columns/columnSettings'
import { formatWeight } from '../figures/formats'
import { AccountActions } from './AccountActions'
import { HoldingsTable } from './HoldingsTable'
import { sortHoldings } from './sorting'
import './table.css'
import { useHoldingsTable, useTableSlice } from './tableStore'
import { TEXTS } from './texts'
import { useHoldingsView } from './view'

const hasFundamentals = ({ tickerData: { pe, beta, marketCap } }: Holding) =>
  pe != null || beta != null || marketCap != null

/** The account whose header was pressed is sorted at once. The others, most of them out of sight, follow. */
function useAccountSort(account: string) {
  const sort = useTableSlice((state) => state.sort)
  const isFirst = useTableSlice(({ sortedFrom }) => sortedFrom === account)
  const later = useDeferredValue(sort)
  return { sort: isFirst ? sort : later, isSorting: isFirst && sort !== later }
}

/**
 * Returns the same list for as long as it has the same holdings, so that a change in one account doesn't draw the
 * others again.
 */
function useSameHoldings(holdings: readonly Holding[]) {
  const [known, setKnown] = useState(holdings)
  const isSame = known.length === holdings.length && known.every((holding, i) => holding === holdings[i])
  if (!isSame) setKnown(holdings)
  return isSame ? known : holdings
}

interface AccountGroupProps {
  account: string
  /** Of the account, for the eye. */
  name: string
  holdings: readonly Holding[]
  liabilities: readonly Liability[]
  columns: ColumnSettings
  totals: Valuation
  isMobileLayout: boolean
  /** Lets the account be dragged by its header: by the handle, or by a finger that rests on it. */
  headerProps: ComponentProps<'div'>
  handleProps: ComponentProps<'span'>
  /** A menu in the handle, which moves the account without dragging. */
  moveMenu: ReactNode
}

/** The holdings of one account, under a line that sums them up. */
export function AccountGroup(props: AccountGroupProps) {
  const { account, name, liabilities, columns, totals, isMobileLayout, headerProps, handleProps, moveMenu } =
    props
  const holdings = useSameHoldings(props.holdings)
  const { language, t } = useLanguage('portfolio')
  const text = useTexts(TEXTS)
  const { rates } = useExchangeRate()
  const table = useHoldingsTable()
  const { overviewMode } = useHoldingsView()
  const isOpen = useTableSlice(({ openAccounts }) => openAccounts.has(account))
  const { sort, isSorting } = useAccountSort(account)

  const totalCad = valueCad(holdings, rates)
  const debts = liabilities.filter(({ accountName }) => accountName === account)
  const owed = owedCad(debts, rates)

  const isKnown = holdings.some(hasFundamentals)
  // The same list until it changes: rows compare it to know whether they must be drawn again.
  const sections = useMemo<readonly SectionId[]>(
    () => columns.order.filter((id) => columns.visibility[id] && (id !== 'fundamentals' || isKnown)),
    [columns, isKnown],
  )
  const sorted = useMemo(() => sortHoldings(holdings, sort), [holdings, sort])
  // When a row changes, the weights of the other rows follow a moment later.
  const wholeCad = useDeferredValue(totals.totalValueCad)
  const weightTextOf = useCallback(
    (holding: Holding) =>
      formatWeight(wholeCad > 0 ? (holdingValueCad(holding, rates) / wholeCad) * 100 : 0, language),
    [wholeCad, rates, language],
  )

  const money = (amount: number) => formatCurrency(amount, language, { decimals: 2 })
  const toggle = (event: MouseEvent<HTMLElement>) => {
    if (!(event.target as Element).closest('.account__actions, .account__handle, .account__chevron')) {
      table.toggleAccount(account, event.currentTarget)
    }
  }
  return (
    <section className="account" data-open={isOpen} aria-label={name}>
      <div {...headerProps} className="account__header" onClick={toggle}>
        <span {...handleProps} className="account__handle" title={text.dragAccount}>
          {moveMenu}
        </span>
        <div className="account__name">
          <h3 data-ph-mask="words">{name}</h3>
          {!isOpen && (
            <p>
              {text.holdings(holdings.length)}
              {totals.accountsCount > 1 &&
                totals.totalValueCad > 0 &&
                ` · ${formatShareText(totalCad, totals.totalValueCad, language)}`}
            </p>
          )}
        </div>
        <div className="account__total" data-ph-mask="">
          <strong data-combined={overviewMode}>{money(totalCad)}</strong>
          {owed > 0 && (
            <span className="account__owed">
              <span>{money(-owed)}</span>{' '}
              <span>{t('stats.marginOwed').toLocaleLowerCase(`${language}-CA`)}</span>
            </span>
          )}
        </div>
        <div className="account__actions">
          <AccountActions account={account} name={name} count={holdings.length} />
        </div>
        <button
          type="button"
          className="account__chevron"
          aria-expanded={isOpen}
          aria-label={name}
          onClick={({ currentTarget }) => table.toggleAccount(account, currentTarget)}
        >
          <ChevronDown size={18} aria-hidden />
        </button>
      </div>
      {isOpen &&
        (isMobileLayout ? (
          <HoldingCards holdings={sorted} totalValueCad={totals.totalValueCad} />
        ) : (
          <HoldingsTable
            account={account}
            name={name}
            holdings={sorted}
            sections={sections}
            lacksFundamentals={columns.visibility.fundamentals && !isKnown}
            weightTextOf={weightTextOf}
            isSorting={isSorting}
          />
        ))}
    </section>
  )
}
