import { Wrench } from 'lucide-react'
import { useRef } from 'react'
import { createPortal } from 'react-dom'
import { usePageMark } from '../../lib/pageMark'
import { useAuth } from '../../state/auth/authContext'
import { openAuth } from '../../state/auth/authDialog'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { useBottomEdge } from '../../ui/bottomEdge/useBottomEdge'
import { Button } from '../../ui/button/Button'
import { useFocusTrap } from '../../ui/overlay/useFocusTrap'
import { useEstimatedBack } from '../../ui/unavailable/useEstimatedBack'
import './banners.css'
import { MAINTENANCE_TEXTS, operatorMessage } from './maintenance'

/** Shown while the operators work on Talvo: either a message, or a screen that lets in only operators. */
export function MaintenanceBanner() {
  const { maintenance, profile, isGuest, isLoading } = useAuth()
  const { language } = useLanguage()
  const text = useTexts(MAINTENANCE_TEXTS)
  const end = useEstimatedBack(maintenance?.eta)
  const edgeRef = useBottomEdge('notice')
  const isHard = maintenance?.level === 'hard'
  const doorRef = useRef<HTMLDivElement>(null)
  const isClosed = isHard && !profile?.is_admin
  // People must not reach the page behind the screen by keyboard.
  useFocusTrap(doorRef, isClosed)
  usePageMark('maintenance-door', isClosed)
  if (!maintenance) return null
  const message = operatorMessage(maintenance, language)

  if (!isClosed) {
    return (
      <p
        ref={edgeRef}
        className="maintenance-notice"
        data-level={maintenance.level}
        role="status"
        aria-live="polite"
      >
        <Wrench size={15} aria-hidden />
        <span>
          {isHard ? text.hardForAdmin : (message ?? text.soft)}
          {end && ` — ${text.backBy}${end}`}
        </span>
      </p>
    )
  }
  // Outside the application, which a dialog that is open meanwhile makes unusable.
  return createPortal(
    <div
      ref={doorRef}
      className="maintenance-door"
      role="alertdialog"
      aria-modal="true"
      aria-label={text.inProgress}
    >
      <Wrench size={48} aria-hidden />
      <p className="maintenance-door__name" translate="no">
        Talvo
      </p>
      <h1>{text.heading}</h1>
      <p>{message ?? text.hard}</p>
      {end && (
        <p>
          {text.estimated}
          {end}
        </p>
      )}
      <Button variant="primary" onClick={() => window.location.reload()}>
        {text.tryAgain}
      </Button>
      {isGuest && !isLoading && (
        <Button variant="link" onClick={() => openAuth('login')}>
          {text.signIn}
        </Button>
      )}
    </div>,
    document.body,
  )
}
