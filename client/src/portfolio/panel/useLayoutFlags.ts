import { useEffect, useState } from 'react'
import { isMobileLayout, isNarrowWindow } from '../../ui/gestures/mobileLayout'

const read = () => ({ isMobileLayout: isMobileLayout(), isNarrow: isNarrowWindow() })

/** Holdings are cards on a phone and in a narrow window, else a table. */
export function useLayoutFlags() {
  const [flags, setFlags] = useState(read)
  useEffect(() => {
    const update = () =>
      setFlags((current) => {
        const next = read()
        const isSame = next.isNarrow === current.isNarrow && next.isMobileLayout === current.isMobileLayout
        return isSame ? current : next
      })
    window.addEventListener('resize', update)
    return () => window.removeEventListener('resize', update)
  }, [])
  return flags
}
