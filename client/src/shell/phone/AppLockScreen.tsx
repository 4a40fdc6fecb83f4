import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react'
import { createPortal } from 'react-dom'
import { BrandLogo } from '../../blocks/brand/BrandLogo'
import { authenticateBiometric, type BiometricOutcome } from '../../services/device/biometrics'
import { useAuth } from '../../state/auth/authContext'
import { useTexts } from '../../state/language/useTexts'
import { useOpenModal } from '../../state/openModals/openModals'
import { PROMPT_TEXTS } from '../../texts/accounts/unlockPrompt'
import { Button } from '../../ui/button/Button'
import { cycleTab, focusedElement, focusInto, isFocusLost, tryFocus } from '../../ui/overlay/focus'
import { useScrollLock } from '../../ui/overlay/scroll'
import './appLock.css'
import { LOCK_TEXTS } from './texts'
import { useAppLock } from './useAppLock'

/** A layer above everything, even above what opens while it is shown. */
function LockLayer({ children }: { children: ReactNode }) {
  const text = useTexts(LOCK_TEXTS)
  const layerRef = useRef<HTMLDivElement>(null)
  const [opener] = useState(focusedElement)
  useOpenModal(true)
  useScrollLock(true)
  useEffect(() => {
    const layer = layerRef.current
    if (!layer) return
    focusInto(layer)
    // Called before any dialog underneath gets the key: Enter would confirm something that nobody can see.
    const keep = (event: KeyboardEvent) => {
      event.stopPropagation()
      if (event.key === 'Tab') cycleTab(event, layer)
    }
    window.addEventListener('keydown', keep, true)
    return () => {
      window.removeEventListener('keydown', keep, true)
      tryFocus(opener)
      // A dialog that has opened underneath couldn't take the focus until now.
      const newest = [...document.querySelectorAll<HTMLElement>('[aria-modal="true"]')].at(-1)
      if (newest && isFocusLost()) focusInto(newest)
    }
  }, [opener])
  return createPortal(
    <div ref={layerRef} className="app-lock" role="dialog" aria-modal="true" aria-label={text.appLocked}>
      {/* The logo is animated only once, not each time the person returns from another app. */}
      <BrandLogo
        variant="icon"
        size={96}
        scope="session"
        animationId="app-lock-icon"
        className="app-lock__icon"
      />
      {children}
    </div>,
    document.body,
  )
}

function Unlocking({ onUnlock }: { onUnlock: () => void }) {
  const { logout } = useAuth()
  const text = useTexts(LOCK_TEXTS)
  const prompt = useTexts(PROMPT_TEXTS)
  const isAsking = useRef(false)
  // The phone's prompt opens together with the lock, so the buttons are disabled at first.
  const [isBusy, setIsBusy] = useState(true)
  const [outcome, setOutcome] = useState<BiometricOutcome>('cancelled')

  const ask = () => {
    if (isAsking.current) return
    isAsking.current = true
    const { subtitle, cancel } = prompt
    void authenticateBiometric({ title: text.unlockTalvo, subtitle, cancel }).then((answer) => {
      isAsking.current = false
      setIsBusy(false)
      if (answer === 'ok') onUnlock()
      else setOutcome(answer)
    })
  }
  const askAtOnce = useEffectEvent(ask)
  useEffect(() => askAtOnce(), [])
  const askAgain = () => {
    setIsBusy(true)
    setOutcome('cancelled')
    ask()
  }

  const messages = {
    ok: text.locked,
    cancelled: text.locked,
    lockout: text.lockout,
    unavailable: text.unavailable,
    failed: text.failed,
  }
  return (
    <div className="app-lock__ways">
      <p role="status">{messages[outcome]}</p>
      <Button variant="primary" fullWidth disabled={isBusy} onClick={askAgain}>
        {text.unlock}
      </Button>
      {/* No question about unsaved figures here: anyone could answer it without unlocking. The figures are kept
          until the person signs in again. */}
      <Button fullWidth disabled={isBusy} onClick={() => void logout({ keepData: true })}>
        {text.signOut}
      </Button>
    </div>
  )
}

/** Hides the application until the phone has recognized its owner. */
export function AppLockScreen() {
  const { cover, open } = useAppLock()
  return cover && <LockLayer>{cover === 'locked' && <Unlocking onUnlock={open} />}</LockLayer>
}
