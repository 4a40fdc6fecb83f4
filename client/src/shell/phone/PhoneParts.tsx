import { AppLockScreen } from './AppLockScreen'
import { useMonthlyReminder } from './useMonthlyReminder'

export function PhoneParts() {
  useMonthlyReminder()
  return <AppLockScreen />
}
