import { Vibrate } from 'lucide-react'
import { useState } from 'react'
import { trackIfActive } from '../../../services/analytics/track'
import { isHapticsEnabled, setHapticsEnabled } from '../../../services/hosts/haptics'
import { isPhoneApp } from '../../../services/hosts/platform'
import { useTexts } from '../../../state/language/useTexts'
import { SwitchRow } from '../../../ui/switch/SwitchRow'
import { SettingsSection } from '../parts/SettingsSection'
import { TOUCH_TEXTS } from './texts'

/** Whether the phone vibrates when something is touched. */
export function TouchFeedbackSetting() {
  const text = useTexts(TOUCH_TEXTS)
  const [isOn, setIsOn] = useState(isHapticsEnabled)
  if (!isPhoneApp()) return null
  return (
    <SettingsSection
      title={
        <>
          <Vibrate size={16} aria-hidden />
          {text.touch}
        </>
      }
    >
      <SwitchRow
        label={text.touch}
        description={text.touchDetail}
        on={isOn}
        onToggle={(on) => {
          setHapticsEnabled(on)
          setIsOn(on)
          trackIfActive('haptics_toggled', { enabled: on, platform: 'android' })
        }}
      />
    </SettingsSection>
  )
}
