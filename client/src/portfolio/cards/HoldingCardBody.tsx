import type { ReactNode } from 'react'
import { DataFreshnessBadge } from '../../blocks/freshness/DataFreshnessBadge'
import { formatPercent, MISSING } from '../../lib/format'
import { holdingCurrency } from '../../state/exchangeRates/rates'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { isCashHolding, isManuallyPriced } from '../../state/portfolio/holdingRules'
import type { Holding } from '../../state/portfolio/types'
import { sectorLabel } from '../../texts/sectorLabel'
import type { CellPreset } from '../columns/columnSettings'
import { formatBeta, formatHoldingMoney, formatPe, formatShareCount, formatWeight } from '../figures/formats'
import type { HoldingFigures } from '../figures/holdingFigures'
import { useHoldingName } from '../figures/useHoldingName'
import '../page/dashboard.css'
import { GainText } from '../table/GainText'
import { EditInput } from '../table/HoldingCell'
import { TEXTS as TABLE_TEXTS } from '../table/texts'
import { useHoldingsView } from '../table/view'
import { WeekRange52Bar } from '../table/WeekRange52Bar'
import './cards.css'
import { freshnessOf } from './holdingFacts'
import { TEXTS } from './texts'

interface CardBodyProps {
  holding: Holding
  figures: HoldingFigures
  isEditing: boolean
  menu: ReactNode
}

type Layout = 'compact' | 'standard' | 'standardLedger' | 'analystColumns' | 'analystLedger'

const layoutFor = (preset: CellPreset, isNarrow: boolean): Layout => {
  if (preset === 'compact') return 'compact'
  if (preset === 'standard') return isNarrow ? 'standardLedger' : 'standard'
  return isNarrow ? 'analystLedger' : 'analystColumns'
}

function useCardFigures(holding: Holding, figures: HoldingFigures) {
  const { t, language } = useLanguage('portfolio', 'securities')
  const isCash = isCashHolding(holding)
  const yieldPercent = isCash ? 0 : (holding.tickerData.dividendYield ?? 0)
  return {
    t,
    language,
    isCash,
    money: (amount: number) => formatHoldingMoney(amount, holdingCurrency(holding), language),
    shares: formatShareCount(holding.shares, language),
    weight: figures.weight > 0 ? formatWeight(figures.weight, language) : null,
    yieldText: yieldPercent > 0 ? formatPercent(yieldPercent, language) : null,
  }
}

function EditFields({ holding, figures }: { holding: Holding; figures: HoldingFigures }) {
  const text = useTexts(TABLE_TEXTS)
  const { t } = useLanguage('portfolio')
  return (
    <div className="card-edit">
      <span>{isCashHolding(holding) ? text.balance : t('table.col.shares')}</span>
      <EditInput field="shares" holding={holding} width="10em" />
      {isManuallyPriced(holding) && (
        <>
          <span>{t('table.col.price')}</span>
          <EditInput field="price" holding={holding} width="10em" />
        </>
      )}
      {figures.hintsAtPurchases && <small className="card-edit__hint">{text.boughtMore}</small>}
    </div>
  )
}

function Ledger({ holding, figures, all }: { holding: Holding; figures: HoldingFigures; all: boolean }) {
  const text = useTexts(TEXTS)
  const { t, money, weight, yieldText } = useCardFigures(holding, figures)
  const lines: [string, string | null][] = [
    [t('table.col.cost'), all && holding.bookValue !== undefined ? money(holding.bookValue) : null],
    [t('table.col.weight'), weight],
    [text.yield, yieldText],
    [text.incomeYear, all && yieldText ? money(figures.annualIncome) : null],
  ]
  return (
    <dl className="ledger" data-ph-mask="">
      {lines.map(
        ([label, value]) =>
          value !== null && (
            <div key={label}>
              <dt>{label}</dt>
              <dd>{value}</dd>
            </div>
          ),
      )}
    </dl>
  )
}

function FactsLine({
  holding,
  figures,
  layout,
}: {
  holding: Holding
  figures: HoldingFigures
  layout: Layout
}) {
  const { priceMode } = useHoldingsView()
  const { t, language, money, weight, yieldText, isCash } = useCardFigures(holding, figures)
  const { pe, beta, sector, name } = holding.tickerData
  const isCompact = layout === 'compact'
  const isAnalyst = layout === 'analystColumns'
  const facts: ReactNode[] = [
    isAnalyst && holding.bookValue !== undefined && t('table.row.cost', { amount: money(holding.bookValue) }),
    weight && <b>{t('table.row.ofTotal', { pct: weight })}</b>,
    yieldText && !(isCompact && weight) && <b>{t('table.row.yield', { pct: yieldText })}</b>,
    !isCompact && yieldText && t('table.row.perYear', { amount: money(figures.annualIncome) }),
    isAnalyst && pe != null && formatPe(pe, language),
    isAnalyst && beta != null && formatBeta(beta, language),
    isAnalyst && !isCash && sector && sectorLabel(sector, t),
    !isCompact && !isCash && name,
  ].filter(Boolean)
  const freshness = freshnessOf(holding, priceMode)
  if (facts.length === 0 && !freshness) return null
  return (
    <p className="card-facts" data-layout={layout} data-ph-mask="">
      {freshness && <DataFreshnessBadge variant={freshness} compact />}{' '}
      {facts.map((fact, index) => (
        <span key={index}>
          {index > 0 && ' · '}
          {fact}
        </span>
      ))}
    </p>
  )
}

function SharesLine({
  holding,
  figures,
  isLedger,
}: {
  holding: Holding
  figures: HoldingFigures
  isLedger: boolean
}) {
  const { priceMode } = useHoldingsView()
  const { t, money, shares } = useCardFigures(holding, figures)
  const price = money(holding.tickerData.price)
  const freshness = freshnessOf(holding, priceMode)
  return (
    <p className="card-shares" data-ph-mask="">
      {isLedger ? (
        <>
          {freshness && <DataFreshnessBadge variant={freshness} iconOnly />}{' '}
          {t('table.row.sharesTimesPrice', { shares, price })}
        </>
      ) : holding.shares === 1 ? (
        t('table.row.sharesAtOne', { price })
      ) : (
        t('table.row.sharesAt', { shares, price })
      )}
    </p>
  )
}

function RangeLine({ holding }: { holding: Holding }) {
  const { t, language } = useLanguage('portfolio')
  const { pe, beta, price, weekLow52: low, weekHigh52: high } = holding.tickerData
  const hasRange = low != null && high != null
  if (!hasRange && pe == null && beta == null) return null
  const figures = [pe != null && formatPe(pe, language), beta != null && formatBeta(beta, language)]
  return (
    <p className="card-range">
      {hasRange && (
        <>
          {t('table.row.range52Short')}{' '}
          <WeekRange52Bar low={low} high={high} current={price} align="start" inline />
        </>
      )}
      <span>{figures.filter(Boolean).join(' · ')}</span>
    </p>
  )
}

/** The figures of a holding, as many as the person's columns and the window ask for. */
export function HoldingCardBody({ holding, figures, isEditing, menu }: CardBodyProps) {
  const { preset, isNarrow, priceMode } = useHoldingsView()
  const { money, shares, isCash } = useCardFigures(holding, figures)
  const layout = layoutFor(preset, isNarrow)
  const isLedger = layout === 'standardLedger' || layout === 'analystLedger'
  const { price, delayed, weekLow52: low, weekHigh52: high } = holding.tickerData
  return (
    <div className="card-body" data-layout={layout}>
      <div className="card-body__top">
        <strong className="card-body__ticker" translate={isCash ? undefined : 'no'}>
          {useHoldingName(holding)}
        </strong>
        {layout === 'analystColumns' && (
          <>
            <span data-ph-mask="">{isCash ? MISSING : shares}</span>
            <span data-muted={priceMode === 'lastClose' && delayed}>{isCash ? MISSING : money(price)}</span>
          </>
        )}
        <span className="card-body__value">
          <strong data-ph-mask="">{money(holding.totalValue)}</strong>
          <GainText figures={figures} />
        </span>
        {menu}
      </div>
      {isEditing ? (
        <EditFields holding={holding} figures={figures} />
      ) : (
        <>
          {!isCash && (layout === 'standard' || isLedger) && (
            <SharesLine holding={holding} figures={figures} isLedger={isLedger} />
          )}
          {isLedger ? (
            <Ledger holding={holding} figures={figures} all={layout === 'analystLedger'} />
          ) : (
            <FactsLine holding={holding} figures={figures} layout={layout} />
          )}
        </>
      )}
      {layout === 'analystColumns' && low != null && high != null && (
        <WeekRange52Bar low={low} high={high} current={price} align="start" />
      )}
      {layout === 'analystLedger' && !isCash && <RangeLine holding={holding} />}
    </div>
  )
}
