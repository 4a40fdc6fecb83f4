import { useEffect, useState } from 'react'
import { registerAnnouncer } from './announce'

/** Used only once in the application. */
export function LiveAnnouncer() {
  const [text, setText] = useState('')

  useEffect(() => {
    let timer = 0
    const unregister = registerAnnouncer((next) => {
      clearTimeout(timer)
      // Emptied first. Otherwise, screen readers wouldn't read the same text again.
      setText('')
      timer = window.setTimeout(() => {
        setText(next)
        timer = window.setTimeout(() => setText(''), 5_000)
      }, 60)
    })
    return () => {
      unregister()
      clearTimeout(timer)
    }
  }, [])

  return (
    <div className="sr-only" role="status" aria-live="polite" aria-atomic="true" data-ph-mask="">
      {text}
    </div>
  )
}
