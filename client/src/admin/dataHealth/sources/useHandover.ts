import { useLayoutEffect, useRef } from 'react'

/** The source whose line and card are changing places. */
let switched: string | null = null

/** A source is shown as a line or as a card: the button that changes them hands the focus to the other one's. */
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
