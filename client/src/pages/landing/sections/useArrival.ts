import { useEffect, useEffectEvent, useRef } from 'react'
import { useLocation, useNavigate } from 'react-router'
import { scrollToSection } from '../../frame/scrollToSection'

/** The page is drawn by then. */
const SCROLL_AFTER_MS = 120

/** Other pages send visitors to a section of this one; so does a link that was opened in another tab. */
export function useArrival() {
  const { state, hash, pathname, search } = useLocation()
  const navigate = useNavigate()
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const sentTo: unknown = state?.scrollTo

  const arrive = useEffectEvent(() => {
    const target = typeof sentTo === 'string' ? sentTo : hash.slice(1)
    if (!target) return
    clearTimeout(timer.current)
    timer.current = setTimeout(() => scrollToSection(target), SCROLL_AFTER_MS)
    // A reload stays where the visitor is by then.
    if (sentTo) void navigate({ pathname, search }, { replace: true, state: null })
  })
  useEffect(() => arrive(), [sentTo, hash])
  // Forgetting where to go runs the effect above again: only the end of the page calls the scroll off.
  useEffect(() => () => clearTimeout(timer.current), [])
}
