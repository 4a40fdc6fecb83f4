import { LayoutGrid } from 'lucide-react'
import { useEffect, useState } from 'react'
import { isAppLockEnabled } from '../../../services/device/appLock'
import { isPhoneApp } from '../../../services/hosts/platform'
import { onWindowEvent } from '../../../services/windowEvents'
import { useTexts } from '../../../state/language/useTexts'
import { isWidgetMasked, setWidgetMasked } from '../../../state/widget/widgetMask'
import { SwitchRow } from '../../../ui/switch/SwitchRow'
import { SettingsSection } from '../parts/SettingsSection'
import { WIDGET_TEXTS } from './texts'

const isMasked = () => isWidgetMasked(isAppLockEnabled())

/** Whether the widget on the phone's home screen, which others may see, shows amounts. */
export function WidgetMaskSetting() {
  const text = useTexts(WIDGET_TEXTS)
  const [isOn, setIsOn] = useState(isMasked)
  useEffect(() => onWindowEvent('talvo:app-lock-pref', () => setIsOn(isMasked())), [])
  if (!isPhoneApp()) return null
  return (
    <SettingsSection
      title={
        <>
          <LayoutGrid size={16} aria-hidden />
          {text.widget}
        </>
      }
    >
      <SwitchRow
        label={text.hide}
        description={text.hideDetail}
        on={isOn}
        onToggle={(on) => {
          setWidgetMasked(on)
          setIsOn(on)
        }}
      />
    </SettingsSection>
  )
}
