import { useEffect } from 'react'
import { bilingual } from '../lib/bilingual'
import { sendWindowEvent } from '../services/windowEvents'
import { useAuth } from '../state/auth/authContext'
import { useTexts } from '../state/language/useTexts'

const TEXTS = bilingual({ title: { en: 'Administration', fr: 'Administration' } })

/** For operators. Anybody can ask for this view, so it looks for itself who they are. */
export function AdminPanel() {
  const text = useTexts(TEXTS)
  const { profile, hasFeature } = useAuth()
  const mayStay = profile?.is_admin === true && hasFeature('admin_panel')
  useEffect(() => {
    if (!mayStay) sendWindowEvent('talvo-navigate', 'portfolio')
  }, [mayStay])
  return mayStay ? <h1 style={{ padding: 'var(--space-5)' }}>{text.title}</h1> : null
}
