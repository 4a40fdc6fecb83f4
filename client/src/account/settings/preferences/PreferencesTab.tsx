import { MonthlyReminderSetting } from '../device/MonthlyReminderSetting'
import { TouchFeedbackSetting } from '../device/TouchFeedbackSetting'

export const PreferencesTab = () => (
  <>
    <MonthlyReminderSetting />
    <TouchFeedbackSetting />
  </>
)
