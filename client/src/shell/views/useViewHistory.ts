import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { APP_PATH, WEB_ROOT_PATH } from '../../data/paths'
import type { MainView } from '../../data/windowEvents'
import { phoneBridge } from '../../services/hosts/phoneBridge'
import { isAppLockPromptActive } from '../../services/device/appLock'
import { handleBack } from '../../state/backStack/backStack'
import { enterView, leaveTool } from '../../state/backStack/historyEntry'
import { scrollToTop } from '../../ui/overlay/scroll'

const FORWARD_BUTTON = 4

/** Back first closes what is open, then returns to the portfolio, then leaves the application. */
export function useViewHistory(view: MainView, setView: (view: MainView) => void) {
  const shownView = useRef<MainView>(undefined)
  // A layout effect, so that the view's history entry comes before that of a calculator that opens with the view.
  useLayoutEffect(() => {
    const before = shownView.current
    shownView.current = view
    if (before === undefined || before === view) return
    scrollToTop()
    leaveTool()
    if (view !== 'portfolio') enterView(view)
  }, [view])

  const onPop = useEffectEvent((event: PopStateEvent) => {
    if (handleBack(event.state)) return
    if ([WEB_ROOT_PATH, APP_PATH].includes(window.location.pathname)) setView('portfolio')
  })
  const onMouseDown = useEffectEvent((event: MouseEvent) => {
    if (event.button !== FORWARD_BUTTON) return
    event.preventDefault()
    if (view === 'portfolio') setView('tools')
  })
  const onPhoneBack = useEffectEvent(() => {
    // While the app is locked, the lock handles this button.
    if (isAppLockPromptActive() || handleBack()) return
    if (view === 'portfolio') void phoneBridge.exit()
    else setView('portfolio')
  })
  // Registered only once: on a phone this takes a moment, and a press during it would be lost.
  useEffect(() => {
    const pop = (event: PopStateEvent) => onPop(event)
    const press = (event: MouseEvent) => onMouseDown(event)
    window.addEventListener('popstate', pop)
    window.addEventListener('mousedown', press)
    const stopPhone = phoneBridge.onBackButton(() => onPhoneBack())
    return () => {
      window.removeEventListener('popstate', pop)
      window.removeEventListener('mousedown', press)
      stopPhone()
    }
  }, [])
}
