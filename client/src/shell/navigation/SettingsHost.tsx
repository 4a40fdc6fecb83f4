import { useEffect, useEffectEvent, useState } from 'react'
import { useLocation, useNavigate } from 'react-router'
import { LazySection } from '../../blocks/errorBoundary/LazySection'
import { onDemand } from '../../lib/onDemand'
import { isRecord } from '../../lib/record'
import { errorMessage } from '../../services/backend/errorCatalogue'
import { onWindowEvent } from '../../services/windowEvents'
import { useAuth } from '../../state/auth/authContext'
import { useLanguage } from '../../state/language/LanguageProvider'
import { toast } from '../../state/toasts/toasts'

const ProfileModal = onDemand(async () => (await import('../../account/settings/ProfileModal')).ProfileModal)

/** Shows the settings of the person who is signed in. A window event opens them, or a page that leads here. */
export function SettingsHost() {
  const { user } = useAuth()
  const { language } = useLanguage()
  const [asked, setAsked] = useState<{ tab?: number } | null>(null)

  const open = useEffectEvent((detail?: unknown) => {
    if (!user) return
    const tab = isRecord(detail) && typeof detail.tab === 'number' ? detail.tab : undefined
    ProfileModal.preload().then(
      () => setAsked({ tab }),
      () => toast.error(errorMessage('NETWORK_ERROR', language, 'auth_signin')),
    )
  })
  useEffect(() => onWindowEvent('talvo-open-profile-modal', (detail) => open(detail)), [])

  const { pathname, search, state } = useLocation()
  const navigate = useNavigate()
  const isAskedByPage = user !== null && isRecord(state) && state.openAccountSettings === true
  useEffect(() => {
    if (!isAskedByPage) return
    open()
    // Removes the request, so that neither a reload nor Back opens the settings again.
    void navigate({ pathname, search }, { replace: true })
  }, [isAskedByPage, navigate, pathname, search])

  if (!asked || !user) return null
  return (
    <LazySection heightPx={0}>
      <ProfileModal key={asked.tab} initialTab={asked.tab} onClose={() => setAsked(null)} />
    </LazySection>
  )
}
