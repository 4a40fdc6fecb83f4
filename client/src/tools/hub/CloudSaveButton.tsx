import { useAuth } from '../../state/auth/authContext'
import { useTexts } from '../../state/language/useTexts'
import { useSharedProfile } from '../../state/sharedProfile/sharedProfileContext'
import './hub.css'
import { PROFILE_TEXTS } from './texts'

const GLYPHS = { done: '✓', error: '✗', off: '⊘', idle: '☁', syncing: '☁' } as const

/** Saves the profile to the account now, and says how it went. */
export function CloudSaveButton() {
  const text = useTexts(PROFILE_TEXTS)
  const { session, hasFeature } = useAuth()
  const { cloudSyncStatus: status, forceSaveToCloud } = useSharedProfile()
  if (!session?.access_token || !hasFeature('cloud_sync')) return null
  const label = status === 'off' ? text.syncOff : text.saveToCloud
  return (
    <button
      type="button"
      className="cloud-save"
      data-status={status}
      title={label}
      aria-label={label}
      onClick={() => void forceSaveToCloud()}
    >
      {GLYPHS[status]}
    </button>
  )
}
