import { type RefCallback, useCallback, useEffect, useState } from 'react'
import { useLocation } from 'react-router'

/** The rest of the page is loaded after this time, even if nobody scrolls. */
const AT_THE_LATEST_MS = 4_000

/** Kept after the page is left: anyone who returns finds the whole page, and their place on it. */
let hasComeNear = false

/** True once the part below the first screen is about to be needed. */
export function useNear() {
  const { state, hash } = useLocation()
  // The visitor may have been sent to one of the sections.
  const [isNear, setIsNear] = useState(
    hasComeNear || Boolean(hash || state?.scrollTo) || typeof IntersectionObserver === 'undefined',
  )
  const comeNear = useCallback(() => {
    hasComeNear = true
    setIsNear(true)
  }, [])

  useEffect(() => {
    const timer = setTimeout(comeNear, AT_THE_LATEST_MS)
    return () => clearTimeout(timer)
  }, [comeNear])

  const ref: RefCallback<Element> = useCallback(
    (element) => {
      if (!element || isNear) return
      const observer = new IntersectionObserver((entries) => {
        if (entries.some(({ isIntersecting }) => isIntersecting)) comeNear()
      })
      observer.observe(element)
      return () => observer.disconnect()
    },
    [isNear, comeNear],
  )
  return { ref, isNear, comeNear }
}
