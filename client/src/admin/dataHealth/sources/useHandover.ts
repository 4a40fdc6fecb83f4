import { useLayoutEffect, useRef } from 'react'

/** The source that is just changing from a line to a card or back. */
let switched: string | null = null

/** A source is shown as a line or as a card: when it changes, the focus moves to the same button in the other form. */
export function useHandover(key: string) {
  const button = useRef<HTMLButtonElement>(null)
  useLayoutEffect(() => {
    if (switched !== key) return
    switched = null
    button.current?.focus({ preventScroll: true })
  }, [key])
  const handOver = () => {
    switched = key
  }
  return { button, handOver }
}
