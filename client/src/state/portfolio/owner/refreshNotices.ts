import { isConnectivityImpaired } from '../../../services/backend/reachability'
import { storedLanguage } from '../../../services/storage/storedLanguage'
import { toast } from '../../toasts/toasts'
import { refreshAllDeferred, refreshFailed } from '../refreshOutcome'
import type { QuoteRefresh } from './quoteRefresher'

const TEXTS = {
  en: {
    failed: "Couldn't refresh prices. The amounts on screen are the last ones we got.",
    limited: (seconds: number) => `Prices are rate-limited right now. Try again in ${seconds}s.`,
    later: 'Prices are on their way. Try again in a moment.',
  },
  fr: {
    failed: 'Impossible d’actualiser les prix. Les montants affichés sont ceux du dernier essai réussi.',
    limited: (seconds: number) => `Trop de requêtes de prix en ce moment. Réessayez dans ${seconds}\u00a0s.`,
    later: 'Les prix s’en viennent. Réessayez dans un instant.',
  },
}

/**
 * Tells the person the result of a refresh that they asked for. It doesn't repeat what the offline banner already says.
 */
export function tellRefreshOutcome(outcome: QuoteRefresh['outcome']) {
  const text = TEXTS[storedLanguage()]
  const { retryAfterMs = 0 } = outcome
  if (refreshFailed(outcome)) {
    if (!isConnectivityImpaired()) toast.error(text.failed)
  } else if (refreshAllDeferred(outcome)) {
    toast.info(retryAfterMs > 0 ? text.limited(Math.ceil(retryAfterMs / 1000)) : text.later)
  }
}
