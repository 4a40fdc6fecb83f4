import { type CSSProperties, useEffect, useState } from 'react'

/** Less than any keyboard: a browser's own bars come and go. */
const KEYBOARD_FROM_PX = 120
const GAP_PX = 8

/**
 * A phone's keyboard lies over the window, and over what is fixed at its bottom. While it is there, this is the place
 * that it leaves.
 */
export function useKeyboardSpace(): CSSProperties | undefined {
  const [place, setPlace] = useState<CSSProperties>()
  useEffect(() => {
    const seen = window.visualViewport
    if (!seen) return
    const update = () => {
      const covered = Math.round(window.innerHeight - seen.height - seen.offsetTop)
      // Who has zoomed in sees less of the page too.
      const isKeyboard = seen.scale < 1.05 && covered > KEYBOARD_FROM_PX
      setPlace(
        isKeyboard
          ? { bottom: covered + GAP_PX, maxHeight: Math.round(seen.height) - 2 * GAP_PX }
          : undefined,
      )
    }
    update()
    seen.addEventListener('resize', update)
    seen.addEventListener('scroll', update)
    return () => {
      seen.removeEventListener('resize', update)
      seen.removeEventListener('scroll', update)
    }
  }, [])
  return place
}
