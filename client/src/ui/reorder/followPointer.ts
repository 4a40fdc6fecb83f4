/** Listens to the pointer wherever it goes, until it is released or the returned function is called. */
export function followPointer(onMove: (event: PointerEvent) => void, onRelease: () => void): () => void {
  const listening = new AbortController()
  // Before the page: a swipe, or a row that scrolls, may keep the event to itself.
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
