import { Wrench } from 'lucide-react'
import { useAuth } from '../../state/auth/authContext'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { Button } from '../../ui/button/Button'
import './banners.css'
import { formatMaintenanceEta, MAINTENANCE_TEXTS, operatorMessage } from './maintenance'

/** The operators work on Talvo: a notice, or a closed door for everybody but them. */
export function MaintenanceBanner() {
  const { maintenance, profile } = useAuth()
  const { language } = useLanguage()
  const text = useTexts(MAINTENANCE_TEXTS)
  if (!maintenance) return null
  const message = operatorMessage(maintenance, language)
  const end = formatMaintenanceEta(maintenance.eta, language)
  const isHard = maintenance.level === 'hard'

  if (!isHard || profile?.is_admin) {
    return (
      <p className="maintenance-notice" data-level={maintenance.level} role="status" aria-live="polite">
        <Wrench size={15} aria-hidden />
        <span>
          {isHard ? text.hardForAdmin : (message ?? text.soft)}
          {end && ` — ${text.backBy}${end}`}
        </span>
      </p>
    )
  }
  return (
    <div className="maintenance-door" role="alertdialog" aria-modal="true" aria-label={text.inProgress}>
      <Wrench size={48} aria-hidden />
      <p className="maintenance-door__name">Talvo</p>
      <h1>{text.heading}</h1>
      <p>{message ?? text.hard}</p>
      {end && (
        <p>
          {text.estimated}
          {end}
        </p>
      )}
      <Button variant="primary" autoFocus onClick={() => window.location.reload()}>
        {text.tryAgain}
      </Button>
    </div>
  )
}
