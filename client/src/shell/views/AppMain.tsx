import { ChevronLeft, ChevronRight } from 'lucide-react'
import { Suspense, useLayoutEffect, useState } from 'react'
import { ErrorBoundary } from '../../blocks/errorBoundary/ErrorBoundary'
import { NotificationToast } from '../../blocks/notifications/NotificationToast'
import type { MainView } from '../../data/windowEvents'
import { useLanguage } from '../../state/language/LanguageProvider'
import { SlidePanes } from '../../ui/panes/SlidePanes'
import { AppNav } from '../navigation/AppNav'
import { markStartReady, useStartStage } from '../chrome/startStage'
import './appMain.css'
import { AdminPanel, Dashboard, OnboardingModal, ToolsHub, usePrefetchedTools } from './loadViews'
import { APP_VIEWS } from './startView'
import { useMainView } from './useMainView'
import { useOnboarding } from './useOnboarding'
import { usePhoneLinks } from './usePhoneLinks'
import { useViewHistory } from './useViewHistory'
import { useViewSwipe } from './useViewSwipe'

const HINT_FROM_PX = 15

function ViewSkeleton() {
  const { language } = useLanguage()
  const label = language === 'fr' ? 'Chargement de la vue' : 'Loading view'
  return (
    <div className="view-skeleton" role="status" aria-busy="true" aria-label={label}>
      <div className="skeleton" style={{ height: 220 }} />
      <div className="skeleton" style={{ height: 320 }} />
    </div>
  )
}

/** Reports when the view beside it is on the screen. This works because both are in the same Suspense boundary. */
function ShownView({ view, onShown }: { view: MainView; onShown: (view: MainView) => void }) {
  useLayoutEffect(() => onShown(view), [view, onShown])
  return null
}

/** The application itself: the navigation, and one of the main views. */
export function AppMain() {
  const { view, setView, isStartDecided, requestedTool, takeRequestedTool, setHasOpenTool, isForTool } =
    useMainView()
  const onboarding = useOnboarding(isForTool)
  const [shownView, setShownView] = useState<MainView | null>(null)
  const isCovered = useStartStage() !== 'over'
  const isShown = isStartDecided && shownView === view
  useLayoutEffect(() => {
    if (isShown) markStartReady()
  }, [isShown])
  const { bind, offsetPx, dragging } = useViewSwipe(view, setView)
  useViewHistory(view, setView)
  usePhoneLinks()
  usePrefetchedTools()

  return (
    <>
      <AppNav view={view} setView={setView} isCovered={isCovered} />
      <NotificationToast />
      {view === 'portfolio' && offsetPx < -HINT_FROM_PX && (
        <ChevronLeft className="swipe-hint swipe-hint--left" aria-hidden />
      )}
      {view !== 'portfolio' && offsetPx > HINT_FROM_PX && (
        <ChevronRight className="swipe-hint swipe-hint--right" aria-hidden />
      )}
      <main id="main-content" className="app-content" tabIndex={-1} {...bind}>
        <SlidePanes index={Math.max(0, APP_VIEWS.indexOf(view))} offsetPx={offsetPx} dragging={dragging}>
          <Suspense fallback={<ViewSkeleton />}>
            <ErrorBoundary key={view} variant="section">
              {view === 'admin' ? (
                <AdminPanel />
              ) : view === 'tools' ? (
                <ToolsHub
                  requestedTool={requestedTool}
                  onRequestTaken={takeRequestedTool}
                  onOpenToolChange={setHasOpenTool}
                />
              ) : (
                <Dashboard />
              )}
            </ErrorBoundary>
            <ShownView view={view} onShown={setShownView} />
          </Suspense>
        </SlidePanes>
      </main>
      {onboarding.isOpen && (
        <ErrorBoundary variant="section">
          <Suspense fallback={null}>
            <OnboardingModal onClose={onboarding.close} />
          </Suspense>
        </ErrorBoundary>
      )}
    </>
  )
}
