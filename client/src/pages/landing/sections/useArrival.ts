import { useEffect, useEffectEvent, useRef } from 'react'
import { useLocation, useNavigate } from 'react-router'
import { scrollToSection } from '../../frame/scrollToSection'

/** The page is drawn by then. */
const SCROLL_AFTER_MS = 120

/** Scrolls to a section of this page, if a link from another page or the address names one. */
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
    // Forgets the section, so that a reload doesn't scroll there again.
    if (sentTo) void navigate({ pathname, search }, { replace: true, state: null })
  })
  useEffect(() => arrive(), [sentTo, hash])
  // Forgetting the section runs the effect above again, which must not cancel the scroll. Only leaving the page does.
  useEffect(() => () => clearTimeout(timer.current), [])
}
