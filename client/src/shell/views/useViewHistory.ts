import { useEffect, useRef } from 'react'
import { APP_PATH, WEB_ROOT_PATH } from '../../data/paths'
import type { MainView } from '../../data/windowEvents'
import { phoneBridge } from '../../services/hosts/phoneBridge'
import { isAppLockPromptActive } from '../../services/device/appLock'
import { handleBack } from '../../state/backStack/backStack'

const FORWARD_BUTTON = 4

/** Back closes what is open, then leads to the portfolio, then out of the application. */
export function useViewHistory(view: MainView, setView: (view: MainView) => void) {
  const shownView = useRef(view)
  useEffect(() => {
    if (shownView.current === view) return
    shownView.current = view
    // The router's own marks stay in the entry.
    if (view !== 'portfolio') window.history.pushState({ ...window.history.state, view }, '')
  }, [view])

  useEffect(() => {
    const onPop = (event: PopStateEvent) => {
      if (handleBack(event.state)) return
      if ([WEB_ROOT_PATH, APP_PATH].includes(window.location.pathname)) setView('portfolio')
    }
    const onMouseDown = (event: MouseEvent) => {
      if (event.button !== FORWARD_BUTTON) return
      event.preventDefault()
      if (view === 'portfolio') setView('tools')
    }
    window.addEventListener('popstate', onPop)
    window.addEventListener('mousedown', onMouseDown)
    const stopPhone = phoneBridge.onBackButton(() => {
      // The lock has the button to itself.
      if (isAppLockPromptActive() || handleBack()) return
      if (view === 'portfolio') void phoneBridge.exit()
      else setView('portfolio')
    })
    return () => {
      window.removeEventListener('popstate', onPop)
      window.removeEventListener('mousedown', onMouseDown)
      stopPhone()
    }
  }, [view, setView])
}
