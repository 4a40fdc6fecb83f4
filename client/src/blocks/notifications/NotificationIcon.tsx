import { Check, Info, type LucideIcon, Megaphone, TriangleAlert } from 'lucide-react'
import type { AppNotification } from '../../state/notifications/notifications'
import './notificationIcon.css'

const ICONS: Record<AppNotification['type'], LucideIcon> = {
  info: Info,
  success: Check,
  warning: TriangleAlert,
  promo: Megaphone,
}

/** The icon for the type of a notice. A type that this version doesn't know gets the icon for information. */
export function NotificationIcon({ type }: { type: string }) {
  const kind = Object.hasOwn(ICONS, type) ? (type as AppNotification['type']) : 'info'
  const Icon = ICONS[kind]
  return (
    <span className="notification-icon" data-kind={kind}>
      <Icon size={16} aria-hidden />
    </span>
  )
}
