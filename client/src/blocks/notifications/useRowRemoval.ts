import { useEffect, useRef, useState } from 'react'
import { getNotificationsSnapshot } from '../../state/notifications/notifications'
import { useNotifications } from '../../state/notifications/useNotifications'
import { useLatest } from '../../ui/overlay/useExit'
import { NOTIFICATION_REMOVE_MS } from './rules'

/** Deletes notices at once, but removes their rows only after the animation. */
export function useRowRemoval(onEmpty: () => void) {
  const { remove, forget } = useNotifications()
  const [leavingIds, setLeavingIds] = useState<readonly string[]>([])
  const timers = useRef(new Map<string, number>())
  const reportEmpty = useLatest(onEmpty)

  useEffect(() => {
    const pending = timers.current
    return () => {
      for (const [id, timer] of pending) {
        clearTimeout(timer)
        forget(id)
      }
      pending.clear()
    }
  }, [forget])

  const removeRow = (id: string) => {
    if (timers.current.has(id)) return
    setLeavingIds((ids) => [...ids, id])
    void remove(id)
    const finish = () => {
      timers.current.delete(id)
      forget(id)
      setLeavingIds((ids) => ids.filter((other) => other !== id))
      if (getNotificationsSnapshot().notifications.length === 0) reportEmpty()
    }
    timers.current.set(id, window.setTimeout(finish, NOTIFICATION_REMOVE_MS))
  }
  return { leavingIds, removeRow }
}
