import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { APP_PATH, WEB_ROOT_PATH } from '../../data/paths'
import type { MainView } from '../../data/windowEvents'
import { phoneBridge } from '../../services/hosts/phoneBridge'
import { isAppLockPromptActive } from '../../services/device/appLock'
import { handleBack } from '../../state/backStack/backStack'
import { enterView, leaveTool } from '../../state/backStack/historyEntry'

const FORWARD_BUTTON = 4

/** Back closes what is open, then leads to the portfolio, then out of the application. */
export function useViewHistory(view: MainView, setView: (view: MainView) => void) {
  const shownView = useRef<MainView>(undefined)
  // Before the view's own effects: a calculator that opens with it comes after it.
  useLayoutEffect(() => {
    const before = shownView.current
    shownView.current = view
    if (before === undefined || before === view) return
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
    // The lock has the button to itself.
    if (isAppLockPromptActive() || handleBack()) return
    if (view === 'portfolio') void phoneBridge.exit()
    else setView('portfolio')
  })
  // Once: the phone takes a moment to register a listener, and a press in between would be lost.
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
