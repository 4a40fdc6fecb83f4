import { Bell } from 'lucide-react'
import { useRef, useState } from 'react'
import {
  isReminderEnabled,
  reminderPermission,
  requestReminderPermission,
  setReminderEnabled,
} from '../../../services/device/reminder'
import { sendWindowEvent } from '../../../services/windowEvents'
import { useTexts } from '../../../state/language/useTexts'
import { useFocusReturn } from '../../../ui/overlay/useFocusReturn'
import { SwitchRow } from '../../../ui/switch/SwitchRow'
import { SettingsSection } from '../parts/SettingsSection'
import '../settings.css'
import { REMINDER_TEXTS } from './texts'
import { usePhoneAnswer } from './usePhoneAnswer'

/** Whether the phone reminds somebody who hasn't been here for a month. */
export function MonthlyReminderSetting() {
  const text = useTexts(REMINDER_TEXTS)
  const [permission, askPermission] = usePhoneAnswer(reminderPermission)
  const [isOn, setIsOn] = useState(isReminderEnabled)
  const [isRequesting, setIsRequesting] = useState(false)
  const [isDenied, setIsDenied] = useState(false)
  const switchRef = useRef<HTMLButtonElement>(null)
  useFocusReturn(isRequesting, switchRef)
  if (permission === null || permission === 'unsupported') return null
  const isBlocked = permission === 'blocked'

  const change = async (on: boolean) => {
    if (isRequesting) return
    setIsDenied(false)
    if (on && permission !== 'ready') {
      setIsRequesting(true)
      const isGranted = await requestReminderPermission()
      await askPermission()
      setIsRequesting(false)
      if (!isGranted) return setIsDenied(true)
    }
    setReminderEnabled(on)
    setIsOn(on)
    sendWindowEvent('talvo:reminder-pref')
  }

  return (
    <SettingsSection
      title={
        <>
          <Bell size={16} aria-hidden />
          {text.reminders}
        </>
      }
    >
      <SwitchRow
        switchRef={switchRef}
        label={text.monthly}
        description={
          <>
            {text.monthlyDetail}
            <span className="settings-hint">{text.fromPhone}</span>
            {isBlocked && <span className="settings-hint">{text.blocked}</span>}
            <span className="settings-hint settings-hint--problem" role="alert">
              {isDenied && !isBlocked && text.denied}
            </span>
          </>
        }
        on={isOn}
        onToggle={(on) => void change(on)}
        disabled={isBlocked || isRequesting}
      />
    </SettingsSection>
  )
}
