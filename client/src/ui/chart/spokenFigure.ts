import { createContext, type ReactNode, type RefObject, useContext, useEffect } from 'react'
import { announce } from '../announce/announce'
import { textOfNode } from '../textOfNode'

/** The drawing that a tooltip belongs to. */
export const PlotContext = createContext<RefObject<HTMLElement | null> | null>(null)

/** Says the figure that the arrow keys have reached; under a pointer it is only shown. */
export function useSpokenFigure(parts: readonly ReactNode[]) {
  const plot = useContext(PlotContext)
  const text = parts.map(textOfNode).filter(Boolean).join(', ')
  useEffect(() => {
    if (plot?.current?.querySelector(':focus-visible')) announce(text)
  }, [plot, text])
}
