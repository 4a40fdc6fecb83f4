import { useEffect } from 'react'
import { usePageTitle } from '../blocks/headTags/usePageTitle'
import { sendWindowEvent } from '../services/windowEvents'
import { useAuth } from '../state/auth/authContext'

const TITLE = { en: 'Administration', fr: 'Administration' }

/** For operators. Anybody can ask for this view, so it looks for itself who they are. */
export function AdminPanel() {
  const title = usePageTitle(TITLE)
  const { profile, hasFeature } = useAuth()
  const mayStay = profile?.is_admin === true && hasFeature('admin_panel')
  useEffect(() => {
    if (!mayStay) sendWindowEvent('talvo-navigate', 'portfolio')
  }, [mayStay])
  return mayStay ? <h1 style={{ padding: 'var(--space-5)' }}>{title}</h1> : null
}
