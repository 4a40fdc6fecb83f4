import { createContext, useCallback, useContext, useMemo, useState } from 'react'
import './table.css'

/** The style sheet fades the right edge of a table that can be scrolled further. */
const MORE_CLASS = 'hsw-more'

interface Overflow {
  /** True when a table is wider than the panel. */
  tableOverflows: boolean
  follow: (wrapper: HTMLElement) => () => void
}

export const OverflowContext = createContext<Overflow['follow']>(() => () => {})

/** Watches all tables of the panel. */
export function useTableOverflow(): Overflow {
  const [wide, setWide] = useState<ReadonlySet<HTMLElement>>(new Set())
  const follow = useCallback((wrapper: HTMLElement) => {
    const measure = () => {
      const { scrollWidth, clientWidth, scrollLeft } = wrapper
      const overflows = scrollWidth > clientWidth + 1
      wrapper.classList.toggle(MORE_CLASS, overflows && scrollLeft + clientWidth < scrollWidth - 2)
      setWide((current) => {
        if (current.has(wrapper) === overflows) return current
        return overflows
          ? new Set([...current, wrapper])
          : new Set([...current].filter((other) => other !== wrapper))
      })
    }
    const observer = new ResizeObserver(measure)
    observer.observe(wrapper)
    if (wrapper.firstElementChild) observer.observe(wrapper.firstElementChild)
    wrapper.addEventListener('scroll', measure, { passive: true })
    return () => {
      observer.disconnect()
      wrapper.removeEventListener('scroll', measure)
      setWide((current) => new Set([...current].filter((other) => other !== wrapper)))
    }
  }, [])
  return useMemo(() => ({ tableOverflows: wide.size > 0, follow }), [wide, follow])
}

/** Returns the ref for the element in which a table scrolls sideways. */
export function useScrollWrapper() {
  const follow = useContext(OverflowContext)
  return useCallback((wrapper: HTMLElement | null) => (wrapper ? follow(wrapper) : undefined), [follow])
}
