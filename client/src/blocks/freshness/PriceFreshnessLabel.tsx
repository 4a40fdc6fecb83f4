import { Clock, RefreshCw, TriangleAlert } from 'lucide-react'
import { useEffect, useState } from 'react'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { isMarketOpen } from '../../state/portfolio/marketHours'
import './freshness.css'
import { TEXTS } from './texts'

const PRICE_FRESH_WINDOW_MS = 15 * 60_000
const FRESHNESS_TICK_MS = 60_000

interface Refreshes {
  lastRefreshed: Date | null
  isRefreshing: boolean
  lastAttemptFailed: boolean | null
}

/** What is to be said of the prices beside their age. */
export function priceFreshnessState(refreshes: Refreshes & { marketOpen: boolean; now: number }) {
  const { lastRefreshed, isRefreshing, lastAttemptFailed, marketOpen, now } = refreshes
  if (isRefreshing) return 'updating'
  if (!lastRefreshed || now - lastRefreshed.getTime() < PRICE_FRESH_WINDOW_MS) return 'fresh'
  if (marketOpen) return lastAttemptFailed ? 'stuck' : 'fresh'
  return 'atClose'
}

const ICONS = {
  updating: <RefreshCw size={12} className="spinning" aria-hidden />,
  atClose: <Clock size={12} aria-hidden />,
  stuck: <TriangleAlert size={12} aria-hidden />,
}

/** How old the prices on the screen are. */
export function PriceFreshnessLabel({
  deferredCount = 0,
  ...refreshes
}: Refreshes & { deferredCount?: number }) {
  const { t } = useLanguage('portfolio')
  const text = useTexts(TEXTS)
  const [now, setNow] = useState(Date.now)
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), FRESHNESS_TICK_MS)
    return () => clearInterval(timer)
  }, [])

  const { lastRefreshed } = refreshes
  const minutes = lastRefreshed && Math.max(0, Math.floor((now - lastRefreshed.getTime()) / 60_000))
  const state = priceFreshnessState({ ...refreshes, marketOpen: isMarketOpen(now), now })
  const tip = state === 'atClose' || state === 'stuck' ? t(`table.freshness.${state}.tip`) : undefined
  // Some prices are still to come: then these aren't the session's last ones.
  const shownTip = tip && state === 'atClose' && deferredCount > 0 ? tip.replace(/(\. ).*$/s, '.') : tip
  return (
    <span className="price-freshness" title={shownTip}>
      {minutes !== null && (
        <span>
          {text.updated}: {minutes}m
        </span>
      )}
      {state !== 'fresh' && (
        <>
          {minutes !== null && <span aria-hidden>·</span>}
          <span role="status" className="price-freshness__state" data-state={state}>
            {ICONS[state]}
            {t(`table.freshness.${state}`)}
          </span>
        </>
      )}
    </span>
  )
}
