import { createContext, type ReactNode, type RefObject, useContext, useEffect } from 'react'
import { announce } from '../announce/announce'
import { textOfNode } from '../textOfNode'

/** The element that contains a tooltip's chart. */
export const PlotContext = createContext<RefObject<HTMLElement | null> | null>(null)

/**
 * Makes screen readers read the value that was reached with the arrow keys. A value under the pointer is only shown.
 */
export function useSpokenFigure(parts: readonly ReactNode[]) {
  const plot = useContext(PlotContext)
  const text = parts.map(textOfNode).filter(Boolean).join(', ')
  useEffect(() => {
    if (plot?.current?.querySelector(':focus-visible')) announce(text)
  }, [plot, text])
}
