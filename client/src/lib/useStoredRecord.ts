import { useEffect, useState } from 'react'

/** What `read` finds in the browser's storage under the key. It also changes when another tab stores something new. */
export function useStoredRecord<T>(key: string, read: () => T) {
  const [record, setRecord] = useState(read)
  useEffect(() => {
    const follow = (event: StorageEvent) => {
      // `key` is null when the whole storage was cleared.
      if (event.key === key || event.key === null) setRecord(read())
    }
    // A page to which "Back" leads may have been at rest meanwhile: it has heard of no change.
    const wake = ({ persisted }: PageTransitionEvent) => {
      if (persisted) setRecord(read())
    }
    window.addEventListener('storage', follow)
    window.addEventListener('pageshow', wake)
    return () => {
      window.removeEventListener('storage', follow)
      window.removeEventListener('pageshow', wake)
    }
  }, [key, read])
  return [record, setRecord] as const
}
