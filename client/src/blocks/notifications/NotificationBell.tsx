import type { ReactNode } from 'react'

interface NotificationBellProps {
  /** Stands after the icon in the sidebar, where it may be hidden. */
  sidebarLabel?: ReactNode
  /** Stands after the icon in the phone's menu. */
  drawerLabel?: ReactNode
}

/** Opens the operators' notices. Nobody but a signed-in person has any. */
export const NotificationBell = (_props: NotificationBellProps) => null
