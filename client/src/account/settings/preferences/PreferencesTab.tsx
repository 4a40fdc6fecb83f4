import { MonthlyReminderSetting } from '../device/MonthlyReminderSetting'
import { TouchFeedbackSetting } from '../device/TouchFeedbackSetting'
import { AppearanceSection } from './AppearanceSection'
import { CloudDataSection } from './CloudDataSection'
import { SyncSection } from './SyncSection'
import type { CloudData } from './useCloudData'

/** How the application looks, and which data is also kept on the person's other devices. */
export const PreferencesTab = ({ cloudData }: { cloudData: CloudData }) => (
  <>
    <AppearanceSection />
    <SyncSection />
    <MonthlyReminderSetting />
    <TouchFeedbackSetting />
    <CloudDataSection cloudData={cloudData} />
  </>
)
