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

/** The notices of the person who is signed in, with what can be done to them. */
export function useNotifications() {
  const { user, session } = useAuth()
  const person = user && session?.access_token ? user.id : null
  // Before anything is painted: another person's notices are never seen.
  useLayoutEffect(() => setNotificationsActive(person), [person])
  const state = useSyncExternalStore(subscribeNotifications, getNotificationsSnapshot)
  return { ...state, ...OPERATIONS }
}
