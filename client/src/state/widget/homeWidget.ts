import { useEffect, useEffectEvent } from 'react'
import { isAppLockEnabled } from '../../services/device/appLock'
import { phoneBridge } from '../../services/hosts/phoneBridge'
import { isPhoneApp } from '../../services/hosts/platform'
import { storedLanguage } from '../../services/storage/storedLanguage'
import { onWindowEvent } from '../../services/windowEvents'
import type { RatesMap } from '../exchangeRates/types'
import { activePortfolio, allLiveHoldings } from '../portfolio/collection'
import { isMarketOpen } from '../portfolio/marketHours'
import { withSharedQuotes } from '../portfolio/merge/freshestQuotes'
import type { PortfolioCollection } from '../portfolio/types'
import { isWidgetMasked, WIDGET_PREF_EVENT } from './widgetMask'
import { buildWidgetSnapshot } from './widgetSnapshot'

export const WIDGET_UPDATE_DEBOUNCE_MS = 2000

interface WidgetSource {
  collection: PortfolioCollection
  rates: RatesMap
  signedIn: boolean
}

/** Gives the phone's home-screen widget what it shows, and what it needs to request new figures itself. */
export async function updateHomeWidget({ collection, rates, signedIn }: WidgetSource) {
  const priced = withSharedQuotes(collection)
  const { id, holdings } = activePortfolio(priced)
  const allHoldings = allLiveHoldings(priced.portfolios, id, holdings)
  if (!isPhoneApp() || !allHoldings) return
  const lang = storedLanguage()
  const masked = isWidgetMasked(isAppLockEnabled())
  const now = Date.now()
  const marketOpen = isMarketOpen(now)
  const snapshot = buildWidgetSnapshot({ allHoldings, rates, lang, signedIn, marketOpen, masked, now })
  if (!snapshot) return
  const refresh = {
    refreshLang: lang,
    refreshMasked: String(masked),
    refreshSignedIn: String(signedIn),
  }
  // If there is no widget, or the update fails, nothing changes.
  await phoneBridge.updateWidget({ ...snapshot, ...refresh }).catch(() => {})
}

/** Updates the widget a moment after each change of the portfolios, and when the person leaves the app. */
export function useHomeWidget(source: WidgetSource, lastRefreshed: Date | null) {
  const { collection, rates, signedIn } = source
  const send = useEffectEvent(() => void updateHomeWidget(source))
  useEffect(() => {
    if (!isPhoneApp()) return
    const timer = setTimeout(send, WIDGET_UPDATE_DEBOUNCE_MS)
    return () => clearTimeout(timer)
  }, [collection, rates, signedIn, lastRefreshed])
  useEffect(() => {
    const stopPhone = phoneBridge.onActiveChange((active) => {
      if (!active) send()
    })
    const stopPreference = onWindowEvent(WIDGET_PREF_EVENT, () => send())
    return () => {
      stopPhone()
      stopPreference()
    }
  }, [])
}
