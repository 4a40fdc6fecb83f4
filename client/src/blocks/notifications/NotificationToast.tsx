import { type FocusEvent, useEffect, useEffectEvent, useRef, useState } from 'react'
import { createPortal } from 'react-dom'
import { useAuth } from '../../state/auth/authContext'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import type { AppNotification } from '../../state/notifications/notifications'
import { useNotifications } from '../../state/notifications/useNotifications'
import { useAnyModalOpen } from '../../state/openModals/openModals'
import { useBottomEdge } from '../../ui/bottomEdge/useBottomEdge'
import { CloseButton } from '../../ui/overlay/CloseButton'
import { tryFocus } from '../../ui/overlay/focus'
import { useExit } from '../../ui/overlay/useExit'
import { useCloseLook } from '../../ui/toast/useToastTimer'
import { NotificationIcon } from './NotificationIcon'
import './notificationToast.css'
import {
  NOTIFICATION_TOAST_EXIT_MS,
  NOTIFICATION_TOAST_MS,
  notificationText,
  relativeTimeShort,
} from './rules'
import { TEXTS } from './texts'

interface NoticeCardProps {
  notification: AppNotification
  /** Whether it was read or deleted, here or on another device. */
  isSeen: boolean
  onDismiss: () => void
  onGone: () => void
}

function NoticeCard({ notification, isSeen, onDismiss, onGone }: NoticeCardProps) {
  const text = useTexts(TEXTS)
  const { language } = useLanguage()
  const { title, body } = notificationText(notification, language)
  const card = useRef<HTMLDivElement>(null)
  const cameFrom = useRef<Element | null>(null)
  const edgeRef = useBottomEdge('notification')
  useEffect(() => edgeRef(card.current), [edgeRef])
  const { leaving, leave } = useExit(NOTIFICATION_TOAST_EXIT_MS)
  const { isLookedAt, lookProps } = useCloseLook()
  // The time starts once no dialog covers it.
  const isCovered = useAnyModalOpen()

  const hide = useEffectEvent(() => {
    if (card.current?.contains(document.activeElement)) tryFocus(cameFrom.current)
    leave(onGone)
  })
  useEffect(() => {
    if (isSeen) hide()
  }, [isSeen])
  useEffect(() => {
    if (isLookedAt || isCovered) return
    const timer = setTimeout(() => hide(), NOTIFICATION_TOAST_MS)
    return () => clearTimeout(timer)
  }, [isLookedAt, isCovered])

  const onKey = useEffectEvent((event: KeyboardEvent) => {
    // A dialog, a panel or another message has already handled the key.
    if (event.key !== 'Escape' || event.defaultPrevented || isCovered || leaving) return
    event.preventDefault()
    onDismiss()
  })
  useEffect(() => {
    const listen = (event: KeyboardEvent) => onKey(event)
    window.addEventListener('keydown', listen)
    return () => window.removeEventListener('keydown', listen)
  }, [])

  const onFocus = ({ currentTarget, relatedTarget }: FocusEvent<HTMLElement, Element>) => {
    if (!currentTarget.contains(relatedTarget)) cameFrom.current = relatedTarget
    lookProps.onFocus()
  }

  return createPortal(
    <div
      {...lookProps}
      ref={card}
      className="notification-toast"
      role="status"
      data-leaving={leaving}
      onFocus={onFocus}
    >
      <NotificationIcon type={notification.type} />
      <div className="notification-toast__text">
        <strong>{title}</strong>
        {body && <p>{body}</p>}
        <small>{relativeTimeShort(notification.created_at, language === 'fr')}</small>
      </div>
      <CloseButton label={text.dismiss} onClose={onDismiss} />
    </div>,
    document.body,
  )
}

function FreshNotices() {
  const { notifications, freshIds, consumeFresh, markRead } = useNotifications()
  const isCovered = useAnyModalOpen()
  const [shown, setShown] = useState<AppNotification | null>(null)
  const next = shown || isCovered ? undefined : notifications.find(({ id }) => id === freshIds[0])
  if (next) setShown(next)

  useEffect(() => {
    if (shown) consumeFresh(shown.id)
  }, [shown, consumeFresh])

  if (!shown) return null
  // An operator may correct the notice while it is on the screen.
  const current = notifications.find(({ id }) => id === shown.id)
  return (
    <NoticeCard
      key={shown.id}
      notification={current ?? shown}
      isSeen={!current || current.read_at !== null}
      onDismiss={() => void markRead(shown.id, 'toast')}
      onGone={() => setShown(null)}
    />
  )
}

/** Shows each notice that arrives while the application is open, one after the other. */
export function NotificationToast() {
  const { user } = useAuth()
  return user ? <FreshNotices key={user.id} /> : null
}
