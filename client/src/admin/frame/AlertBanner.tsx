import { TriangleAlert, X } from 'lucide-react'
import type { ActiveAlertWire } from '../../data/wire/admin/badges'
import { bilingual } from '../../lib/bilingual'
import { useTexts } from '../../state/language/useTexts'
import { Button } from '../../ui/button/Button'
import './alertBanner.css'

const TEXTS = bilingual({
  one: {
    en: ({ label_en, pct }: ActiveAlertWire) => `${label_en} at ${pct}%`,
    fr: ({ label_fr, pct }: ActiveAlertWire) => `${label_fr} à ${pct}\u00a0%`,
  },
  several: {
    en: (count: number) => `${count} services need attention`,
    fr: (count: number) => `${count} services nécessitent votre attention`,
  },
  view: { en: 'View', fr: 'Voir' },
  viewAlerts: { en: 'View alerts', fr: 'Voir les alertes' },
  dismiss: { en: 'Dismiss alert', fr: 'Fermer l’alerte' },
})

interface AlertBannerProps {
  alerts: readonly ActiveAlertWire[]
  onView: () => void
  onDismiss: () => void
}

export function AlertBanner({ alerts, onView, onDismiss }: AlertBannerProps) {
  const text = useTexts(TEXTS)
  const [first] = alerts
  if (!first) return null
  const isCritical = alerts.some(({ level }) => level === 'critical')
  return (
    <div className="admin-alert" role="status" data-critical={isCritical}>
      <TriangleAlert size={18} aria-hidden />
      <p>{alerts.length === 1 ? text.one(first) : text.several(alerts.length)}</p>
      <Button size="sm" aria-label={text.viewAlerts} onClick={onView}>
        {text.view}
      </Button>
      <Button size="sm" iconOnly aria-label={text.dismiss} onClick={onDismiss}>
        <X size={16} aria-hidden />
      </Button>
    </div>
  )
}
