import { AppLockSetting } from '../device/AppLockSetting'
import { WidgetMaskSetting } from '../device/WidgetMaskSetting'
import type { Security } from './useSecurity'

interface SecurityTabProps {
  security: Security
  /** Closes the settings. */
  onClose: () => void
}

export const SecurityTab = (_props: SecurityTabProps) => (
  <>
    <AppLockSetting />
    <WidgetMaskSetting />
  </>
)
