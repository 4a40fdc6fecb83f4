import { useInsertionEffect } from 'react'

function beginDrawing() {
  let isOver = false
  return {
    end: () => void (isOver = true),
    isOver: () => isOver,
  }
}

/** The returned function answers false as long as the component is being drawn, and true once that is on the screen. */
export function useIsDrawn() {
  const drawing = beginDrawing()
  // These effects come before all others, also before those of the component's children.
  useInsertionEffect(drawing.end)
  return drawing.isOver
}
