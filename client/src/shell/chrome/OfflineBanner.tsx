import { bilingual } from '../../lib/bilingual'
import { useReachabilityDegraded } from '../../services/backend/reachability'
import { useTexts } from '../../state/language/useTexts'
import { useBottomEdge } from '../../ui/bottomEdge/useBottomEdge'
import './banners.css'

const TEXTS = bilingual({
  offline: {
    en: "You're offline. The data shown may be out of date.",
    fr: 'Hors ligne. Les données affichées peuvent ne pas être à jour.',
  },
})

/** Tells people that they are offline, so that they don't take old figures for current ones. */
export function OfflineBanner() {
  const text = useTexts(TEXTS)
  const edgeRef = useBottomEdge('offline')
  if (!useReachabilityDegraded()) return null
  return (
    <p ref={edgeRef} className="offline-banner" role="status" aria-live="polite">
      {text.offline}
    </p>
  )
}
