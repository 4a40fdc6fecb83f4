import { MonthlyReminderSetting } from '../device/MonthlyReminderSetting'
import { TouchFeedbackSetting } from '../device/TouchFeedbackSetting'
import { AppearanceSection } from './AppearanceSection'
import { CloudDataSection } from './CloudDataSection'
import { SyncSection } from './SyncSection'
import type { CloudData } from './useCloudData'

/** How the application looks, and what of it follows the person to their other devices. */
export const PreferencesTab = ({ cloudData }: { cloudData: CloudData }) => (
  <>
    <AppearanceSection />
    <SyncSection />
    <MonthlyReminderSetting />
    <TouchFeedbackSetting />
    <CloudDataSection cloudData={cloudData} />
  </>
)
