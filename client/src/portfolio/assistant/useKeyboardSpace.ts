import { type CSSProperties, useEffect, useState } from 'react'

/** No keyboard is lower than this. What covers less is one of the browser's own bars, which come and go. */
const KEYBOARD_FROM_PX = 120
const GAP_PX = 8

/**
 * A phone's keyboard lies over the window, and over what is fixed at its bottom. While it is open, this returns the
 * place that it leaves free.
 */
export function useKeyboardSpace(): CSSProperties | undefined {
  const [place, setPlace] = useState<CSSProperties>()
  useEffect(() => {
    const seen = window.visualViewport
    if (!seen) return
    const update = () => {
      const covered = Math.round(window.innerHeight - seen.height - seen.offsetTop)
      // Zooming in hides a part of the page, too: that is no keyboard.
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
