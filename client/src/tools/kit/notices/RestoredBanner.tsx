import { History, X } from 'lucide-react'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { prefersReducedMotion } from '../../../lib/reducedMotion'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { Button } from '../../../ui/button/Button'
import { passFocusOn } from '../../../ui/overlay/focus'
import { HAS_HOVER } from '../../../ui/tooltip/device'
import './notices.css'

export const RESTORED_BANNER_EXIT_MS = 200

const DISMISS = { en: 'Dismiss', fr: 'Fermer' }

interface RestoredBannerProps {
  onDismiss: () => void
  onClear?: () => void
  /** 0 keeps the banner until it is closed. */
  autoDismissMs?: number
}

/**
 * Tells that the form was filled from an earlier visit; it disappears by itself, but not while it has the pointer or
 * the focus.
 */
export function RestoredBanner({ onDismiss, onClear, autoDismissMs = 3500 }: RestoredBannerProps) {
  const { language, t } = useLanguage()
  const [isLeaving, setIsLeaving] = useState(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const finish = useEffectEvent(onDismiss)
  useEffect(() => {
    if (!isLeaving) return
    const exit = setTimeout(() => finish(), RESTORED_BANNER_EXIT_MS)
    return () => clearTimeout(exit)
  }, [isLeaving])

  const dismiss = () => {
    clearTimeout(timer.current)
    passFocusOn()
    if (prefersReducedMotion()) onDismiss()
    else setIsLeaving(true)
  }
  const dismissLater = useEffectEvent(dismiss)
  useEffect(() => {
    if (autoDismissMs <= 0) return
    timer.current = setTimeout(() => dismissLater(), autoDismissMs)
    return () => clearTimeout(timer.current)
  }, [autoDismissMs])
  const stay = () => clearTimeout(timer.current)
  const goOn = () => {
    stay()
    if (autoDismissMs > 0 && !isLeaving) timer.current = setTimeout(dismiss, autoDismissMs)
  }
  const hover = HAS_HOVER ? { onPointerEnter: stay, onPointerLeave: goOn } : {}
  return (
    <div
      {...hover}
      onFocus={stay}
      onBlur={goOn}
      className="restored-banner"
      role="status"
      data-leaving={isLeaving}
      inert={isLeaving}
    >
      <History size={15} aria-hidden />
      <span>{t('tools.restoredBanner')}</span>
      {onClear && (
        <Button
          size="sm"
          variant="link"
          onClick={() => {
            passFocusOn()
            onClear()
          }}
        >
          {t('tools.restoredClear')}
        </Button>
      )}
      <Button size="sm" iconOnly aria-label={DISMISS[language]} onClick={dismiss}>
        <X size={14} aria-hidden />
      </Button>
    </div>
  )
}
