/** Follows the pointer everywhere, until it is released or the returned function is called. */
export function followPointer(onMove: (event: PointerEvent) => void, onRelease: () => void): () => void {
  const listening = new AbortController()
  // Called before other listeners, since a swipe or a scrolling row may stop the event.
  const options = { signal: listening.signal, capture: true }
  const release = () => {
    listening.abort()
    onRelease()
  }
  window.addEventListener('pointermove', onMove, options)
  window.addEventListener('pointerup', release, options)
  window.addEventListener('pointercancel', release, options)
  return () => listening.abort()
}
