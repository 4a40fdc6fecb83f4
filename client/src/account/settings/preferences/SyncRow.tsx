import type { Ref } from 'react'
import { useAuth } from '../../../state/auth/authContext'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { useTexts } from '../../../state/language/useTexts'
import { SwitchRow } from '../../../ui/switch/SwitchRow'
import { SettingsRowStatus } from '../parts/SettingsRowStatus'
import '../settings.css'
import { SYNC_TEXTS } from './syncTexts'

interface SyncRowProps {
  label: string
  description: string
  switchLabel: string
  on: boolean
  onToggle: (on: boolean) => void
  disabled?: boolean
  /** What went wrong last. */
  problem?: string
  switchRef?: Ref<HTMLButtonElement>
}

/** One kind of data that can be kept in sync with the person's other devices. */
export function SyncRow(props: SyncRowProps) {
  const { label, description, switchLabel, on, onToggle, disabled, problem, switchRef } = props
  const text = useTexts(SYNC_TEXTS)
  const { language } = useLanguage()
  const isAvailable = useAuth().hasFeature('cloud_sync')
  const isOn = isAvailable && on
  return (
    <SwitchRow
      label={label}
      switchRef={switchRef}
      switchLabel={switchLabel}
      description={
        <>
          {description}
          {isAvailable && !(isOn && problem) && (
            <>
              {'\u00a0· '}
              <SettingsRowStatus state={isOn ? 'synced' : 'account-off'} fr={language === 'fr'} />
            </>
          )}
          {isAvailable && !isOn && <span className="settings-hint">{text.notSyncing}</span>}
          <span className="settings-hint settings-hint--problem" role="status">
            {problem}
          </span>
        </>
      }
      on={isOn}
      onToggle={onToggle}
      disabled={disabled || !isAvailable}
    />
  )
}
