import { useEffect, useEffectEvent } from 'react'
import { useAuth } from '../../../state/auth/authContext'
import { useTexts } from '../../../state/language/useTexts'
import { usePortfolio } from '../../../state/portfolio/portfolioContext'
import { useSharedProfile } from '../../../state/sharedProfile/sharedProfileContext'
import { switchSettingsSync } from '../../../state/sync/settings'
import { useSyncSwitch } from '../../../state/sync/switches'
import { SettingsSection } from '../parts/SettingsSection'
import { useSavedChoice } from '../useSavedChoice'
import { PortfolioSyncRow } from './PortfolioSyncRow'
import { SyncRow } from './SyncRow'
import { SYNC_TEXTS } from './syncTexts'

/** Which data is kept in sync with the person's other devices. */
export function SyncSection() {
  const text = useTexts(SYNC_TEXTS)
  const { session } = useAuth()
  const { syncEnabled } = usePortfolio()
  const { checkCloudHash, switchCloudSync } = useSharedProfile()
  const appearance = useSavedChoice(useSyncSwitch('preferences'), (on) =>
    switchSettingsSync('preferences', on),
  )
  const profile = useSavedChoice(useSyncSwitch('personal'), switchCloudSync)
  const columns = useSavedChoice(useSyncSwitch('columns'), (on) => switchSettingsSync('columns', on))

  const token = session?.access_token
  const readProfile = useEffectEvent(() => void checkCloudHash())
  useEffect(() => {
    if (token) readProfile()
  }, [token])

  return (
    <SettingsSection
      title={text.sync}
      tip={
        <>
          <strong>{text.about}</strong>
          <br />
          {text.aboutDetail}
        </>
      }
    >
      <div>
        <SyncRow
          label={text.appearance}
          description={text.appearanceDetail}
          switchLabel={text.syncAppearance}
          on={appearance.value}
          onToggle={appearance.choose}
          problem={appearance.error}
        />
        <SyncRow
          label={text.profile}
          description={text.profileDetail}
          switchLabel={text.syncProfile}
          on={profile.value}
          onToggle={profile.choose}
          problem={profile.error}
        />
        <PortfolioSyncRow />
        {syncEnabled && (
          <SyncRow
            label={text.columns}
            description={text.columnsDetail}
            switchLabel={text.syncColumns}
            on={columns.value}
            onToggle={columns.choose}
            problem={columns.error}
          />
        )}
      </div>
    </SettingsSection>
  )
}
