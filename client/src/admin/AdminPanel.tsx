import { Suspense, useEffect, useState } from 'react'
import { ErrorBoundary } from '../blocks/errorBoundary/ErrorBoundary'
import { usePageTitle } from '../blocks/headTags/usePageTitle'
import { APP_PATH } from '../data/paths'
import { sendWindowEvent } from '../services/windowEvents'
import { useAuth } from '../state/auth/authContext'
import { scrollToTop } from '../ui/overlay/scroll'
import './adminPanel.css'
import { HapticsTester } from './device/HapticsTester'
import { OtaStatusCard } from './device/OtaStatusCard'
import { AdminNav } from './frame/AdminNav'
import { AlertBanner } from './frame/AlertBanner'
import { ADMIN_SCREENS } from './frame/screens'
import type { AdminTabKey } from './frame/tabs'
import { useCounts } from './frame/useCounts'
import { SkeletonTable } from './kit/Skeletons'

const TITLE = { en: 'Administration', fr: 'Administration' }

/** The operators' panel. Anybody can open this view's address, so it checks by itself who they are. */
export function AdminPanel() {
  usePageTitle(TITLE, APP_PATH)
  const { profile, hasFeature, isLoading } = useAuth()
  const mayStay = profile?.is_admin === true && hasFeature('admin_panel')
  useEffect(() => {
    if (!isLoading && !mayStay) sendWindowEvent('talvo-navigate', 'portfolio')
  }, [isLoading, mayStay])
  if (isLoading) return <p className="admin-panel__loading">Loading...</p>
  return mayStay ? <OpenPanel /> : null
}

function OpenPanel() {
  const [tab, setTab] = useState<AdminTabKey>('users')
  const { counts, reload, isBannerDismissed, dismissBanner } = useCounts()
  const Screen = ADMIN_SCREENS[tab]

  const open = (next: AdminTabKey) => {
    if (next === tab) return
    setTab(next)
    scrollToTop()
    void reload(next)
  }
  return (
    <div className="admin-panel">
      <AdminNav tab={tab} onChange={open} counts={counts} />
      <div className="admin-panel__content">
        {!isBannerDismissed && (
          <AlertBanner
            alerts={counts.alerts}
            onView={() => open('infrastructure')}
            onDismiss={dismissBanner}
          />
        )}
        <ErrorBoundary key={tab} variant="section">
          <Suspense fallback={<SkeletonTable />}>{Screen && <Screen />}</Suspense>
        </ErrorBoundary>
        <OtaStatusCard />
        <HapticsTester />
      </div>
    </div>
  )
}
