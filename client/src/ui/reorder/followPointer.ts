/** Listens to the pointer wherever it goes, until it is released or the returned function is called. */
export function followPointer(onMove: (event: PointerEvent) => void, onRelease: () => void): () => void {
  const listening = new AbortController()
  const { signal } = listening
  const release = () => {
    listening.abort()
    onRelease()
  }
  window.addEventListener('pointermove', onMove, { signal })
  window.addEventListener('pointerup', release, { signal })
  window.addEventListener('pointercancel', release, { signal })
  return () => listening.abort()
}
