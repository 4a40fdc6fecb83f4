import { type CSSProperties, Suspense } from 'react'
import { BrowserRouter } from 'react-router'
import { AuthDialogHost } from '../account/dialog/AuthDialogHost'
import { CookieConsentBanner, NativeDataPreferencesGate } from '../blocks/consent/ConsentBanner'
import { ErrorBoundary } from '../blocks/errorBoundary/ErrorBoundary'
import { PageSkeleton } from '../blocks/pageSkeleton/PageSkeleton'
import { isNativeRuntime } from '../services/hosts/platform'
import { AIConsentProvider } from '../state/aiConsent/AIConsentProvider'
import { AuthProvider } from '../state/auth/owner/AuthProvider'
import { CookieConsentProvider } from '../state/consent/CookieConsentProvider'
import { LiveAnnouncer } from '../ui/announce/LiveAnnouncer'
import { ConfirmDialogHost } from '../ui/dialog/ConfirmDialogHost'
import { ToastContainer } from '../ui/toast/ToastContainer'
import { AppRoutes } from './AppRoutes'
import { DesktopTitleBar } from './chrome/DesktopTitleBar'
import { MaintenanceBanner } from './chrome/MaintenanceBanner'
import { OfflineBanner } from './chrome/OfflineBanner'
import { SkipToContentLink } from './chrome/SkipToContentLink'
import { StartScreen } from './chrome/StartScreen'
import { DialogBack } from './DialogBack'
import { PhoneHost } from './phone/PhoneHost'
import { Preferences } from './Preferences'
import { VersionSentinel } from './updates/VersionSentinel'

const DEV_BADGE_STYLE: CSSProperties = {
  position: 'fixed',
  top: 'calc(var(--titlebar-h) + 8px)',
  left: '50%',
  zIndex: 'var(--z-banner)',
  translate: '-50%',
  pointerEvents: 'none',
}

export const App = () => (
  <BrowserRouter>
    <DialogBack />
    <Preferences>
      <StartScreen />
      <DesktopTitleBar />
      <AuthProvider>
        <CookieConsentProvider>
          <AIConsentProvider>
            <ConfirmDialogHost />
            <AuthDialogHost />
            {/* In development there are no new versions to check for. */}
            {import.meta.env.PROD && <VersionSentinel />}
            <ToastContainer />
            <LiveAnnouncer />
            {isNativeRuntime() ? <NativeDataPreferencesGate /> : <CookieConsentBanner />}
            <PhoneHost />
            <MaintenanceBanner />
            <OfflineBanner />
            <ErrorBoundary>
              <SkipToContentLink />
              {import.meta.env.DEV && <span style={DEV_BADGE_STYLE}>DEV</span>}
              <Suspense fallback={<PageSkeleton />}>
                <AppRoutes />
              </Suspense>
            </ErrorBoundary>
          </AIConsentProvider>
        </CookieConsentProvider>
      </AuthProvider>
    </Preferences>
  </BrowserRouter>
)
