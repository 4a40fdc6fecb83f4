import { DataFreshnessBadge } from '../../blocks/freshness/DataFreshnessBadge'
import { holdingCurrency } from '../../state/exchangeRates/rates'
import { useLanguage } from '../../state/language/LanguageProvider'
import { isCashHolding, isManualHolding, isNonTradable } from '../../state/portfolio/holdingRules'
import type { Holding } from '../../state/portfolio/types'
import { sectorLabel } from '../../texts/sectorLabel'
import { useHoldingName } from '../figures/useHoldingName'
import './table.css'

const hueOf = (ticker: string) =>
  Array.from(ticker || '?', (character) => character.charCodeAt(0)).reduce((sum, code) => sum + code) % 360

/** The ticker and the name of a row's security. */
export function AssetLabel({ holding }: { holding: Holding }) {
  const { t } = useLanguage('portfolio', 'securities')
  const { ticker, name, sector } = holding.tickerData
  const isCash = isCashHolding(holding)
  const hasPriceSign = !isCash && isManualHolding(holding)
  return (
    <div className="asset">
      <span className="asset__avatar" style={{ background: `hsl(${hueOf(ticker)}, 50%, 30%)` }} aria-hidden>
        {isCash ? '$' : ticker.charAt(0)}
      </span>
      <div className="asset__text">
        <strong translate={isCash ? undefined : 'no'}>{useHoldingName(holding)}</strong>
        {!isCash && name && (
          <span className="asset__name" title={name}>
            {name}
          </span>
        )}
        <span className="asset__badges" data-crowded={hasPriceSign}>
          {!isCash && <span className="holding-badge asset__sector">{sectorLabel(sector, t)}</span>}
          <span className="holding-badge">{holdingCurrency(holding)}</span>
          {hasPriceSign && (
            <DataFreshnessBadge variant={isNonTradable(holding) ? 'manual' : 'stale'} compact />
          )}
        </span>
      </div>
    </div>
  )
}
