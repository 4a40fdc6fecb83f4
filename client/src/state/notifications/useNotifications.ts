import { useLayoutEffect, useSyncExternalStore } from 'react'
import { useAuth } from '../auth/authContext'
import {
  consumeFresh,
  forgetNotification,
  getNotificationsSnapshot,
  loadNotifications,
  markAllRead,
  markNotificationRead,
  removeNotification,
  setNotificationsActive,
  setPanelOpen,
  subscribeNotifications,
} from './notifications'

const OPERATIONS = {
  reload: loadNotifications,
  setPanelOpen,
  markRead: markNotificationRead,
  markAllRead,
  remove: removeNotification,
  forget: forgetNotification,
  consumeFresh,
}

/** The notices of the person who is signed in, and what can be done with them. */
export function useNotifications() {
  const { user, session } = useAuth()
  const person = user && session?.access_token ? user.id : null
  // Runs before the browser paints, so that another person's notices are never visible.
  useLayoutEffect(() => setNotificationsActive(person), [person])
  const state = useSyncExternalStore(subscribeNotifications, getNotificationsSnapshot)
  return { ...state, ...OPERATIONS }
}
