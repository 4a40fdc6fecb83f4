import { Shield } from 'lucide-react'
import { useRef, useState } from 'react'
import { isAppLockEnabled, setAppLockEnabled } from '../../../services/device/appLock'
import { authenticateBiometric, biometricStatus } from '../../../services/device/biometrics'
import { sendWindowEvent } from '../../../services/windowEvents'
import { useTexts } from '../../../state/language/useTexts'
import { PROMPT_TEXTS } from '../../../texts/accounts/unlockPrompt'
import { useFocusReturn } from '../../../ui/overlay/useFocusReturn'
import { SwitchRow } from '../../../ui/switch/SwitchRow'
import { SettingsSection } from '../parts/SettingsSection'
import '../settings.css'
import { LOCK_TEXTS } from './texts'
import { usePhoneAnswer } from './usePhoneAnswer'

/** Switching the lock on or off needs proof that the phone belongs to the person who holds it. */
export function AppLockSetting() {
  const text = useTexts(LOCK_TEXTS)
  const prompt = useTexts(PROMPT_TEXTS)
  const [status] = usePhoneAnswer(biometricStatus)
  const [isOn, setIsOn] = useState(isAppLockEnabled)
  const [isAsking, setIsAsking] = useState(false)
  const [hasFailed, setHasFailed] = useState(false)
  const switchRef = useRef<HTMLButtonElement>(null)
  useFocusReturn(isAsking, switchRef)
  if (status === null || status === 'unsupported') return null
  // Somebody has removed the phone's screen lock since, so nothing can ask them any more. The locked app let them in only
  // after they had signed in again.
  const isUnanswerable = isOn && status === 'no-device-lock'

  const change = async (on: boolean) => {
    if (isAsking) return
    setIsAsking(true)
    setHasFailed(false)
    const { subtitle, cancel } = prompt
    const title = on ? text.turnOn : text.turnOff
    const outcome = isUnanswerable ? 'ok' : await authenticateBiometric({ title, subtitle, cancel })
    setIsAsking(false)
    if (outcome !== 'ok') return setHasFailed(outcome !== 'cancelled')
    setAppLockEnabled(on)
    setIsOn(on)
    sendWindowEvent('talvo:app-lock-pref')
    // The widget hides its amounts with the lock, unless it has a setting of its own.
    sendWindowEvent('talvo:widget-pref')
  }

  return (
    <SettingsSection
      title={
        <>
          <Shield size={16} aria-hidden />
          {text.thisDevice}
        </>
      }
    >
      <SwitchRow
        switchRef={switchRef}
        label={text.lock}
        description={
          <>
            {text.lockDetail}
            {status === 'no-device-lock' && <span className="settings-hint">{text.noScreenLock}</span>}
            <span className="settings-hint settings-hint--problem" role="alert">
              {hasFailed && text.unchanged}
            </span>
          </>
        }
        on={isOn}
        onToggle={(on) => void change(on)}
        disabled={(status !== 'ready' && !isUnanswerable) || isAsking}
        haptic={false}
      />
    </SettingsSection>
  )
}
