import { Clock, RefreshCw, TriangleAlert } from 'lucide-react'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import './freshness.css'
import { priceFreshnessState, type Refreshes } from './priceFreshness'
import { shortAge } from './relativeTime'
import { TEXTS } from './texts'
import { useMinute } from '../../lib/useMinute'

const ICONS = {
  updating: <RefreshCw size={12} className="spinning" aria-hidden />,
  atClose: <Clock size={12} aria-hidden />,
  stuck: <TriangleAlert size={12} aria-hidden />,
}

/** Shows how old the prices on the screen are. */
export function PriceFreshnessLabel({
  deferredCount = 0,
  ...refreshes
}: Refreshes & { deferredCount?: number }) {
  const { t, language } = useLanguage('portfolio')
  const text = useTexts(TEXTS)
  const now = useMinute()
  const { lastRefreshed } = refreshes
  const state = priceFreshnessState(refreshes, now)
  const tip = state === 'atClose' || state === 'stuck' ? t(`table.freshness.${state}.tip`) : undefined
  // Some prices are still missing, so these aren't the session's last prices yet.
  const shownTip = tip && state === 'atClose' && deferredCount > 0 ? tip.replace(/(\. ).*$/s, '.') : tip
  return (
    <span className="price-freshness" title={shownTip}>
      {lastRefreshed && <span>{text.updated(shortAge(lastRefreshed, language, now))}</span>}
      {state !== 'fresh' && (
        <>
          {lastRefreshed && <span aria-hidden>·</span>}
          <span role="status" className="price-freshness__state" data-state={state}>
            {ICONS[state]}
            {t(`table.freshness.${state}`)}
          </span>
        </>
      )}
    </span>
  )
}
