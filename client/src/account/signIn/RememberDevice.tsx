import { useState } from 'react'
import { isStaySignedIn, setStaySignedIn } from '../../services/device/sessionTiming'
import { isPhoneApp } from '../../services/hosts/platform'
import { sendWindowEvent } from '../../services/windowEvents'
import { useTexts } from '../../state/language/useTexts'
import { SwitchRow } from '../../ui/switch/SwitchRow'
import { TEXTS } from './texts'

/** Takes effect at once, even if nobody signs in afterwards. */
export function RememberDevice() {
  const text = useTexts(TEXTS)
  const [isOn, setIsOn] = useState(isStaySignedIn)
  const hint = isPhoneApp() ? text.endsAfterTwoHours : text.endsAfterHalfAnHour
  const choose = (on: boolean) => {
    setStaySignedIn(on)
    setIsOn(on)
    sendWindowEvent('talvo:stay-signed-in-pref')
  }
  return <SwitchRow label={text.remember} description={isOn ? undefined : hint} on={isOn} onToggle={choose} />
}
