import { Check, Trash2 } from 'lucide-react'
import { useId } from 'react'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import type { AppNotification } from '../../state/notifications/notifications'
import { NotificationIcon } from './NotificationIcon'
import './notificationItem.css'
import {
  formatNotificationDate,
  isLongNotification,
  isNotificationCorrected,
  NOTIFICATION_STAGGER_MAX,
  notificationText,
  relativeTimeShort,
} from './rules'
import { TEXTS } from './texts'
import { useRowSwipe } from './useRowSwipe'

function NoticeFooter({ notification }: { notification: AppNotification }) {
  const text = useTexts(TEXTS)
  const isFrench = useLanguage().language === 'fr'
  const { created_at, updated_at, read_at } = notification
  return (
    <span className="notification-item__foot">
      <time dateTime={created_at} title={formatNotificationDate(created_at, isFrench)}>
        {relativeTimeShort(created_at, isFrench)}
      </time>
      {isNotificationCorrected(created_at, updated_at) && (
        <span title={`${text.corrected} ${formatNotificationDate(updated_at, isFrench)}`}>{text.edited}</span>
      )}
      {read_at && <Check size={12} role="img" aria-label={text.read} />}
    </span>
  )
}

interface NotificationItemProps {
  notification: AppNotification
  index: number
  expanded: boolean
  /** Whether the row is being removed. */
  removing: boolean
  swipeEnabled: boolean
  onTap: (notification: AppNotification, isLong: boolean) => void
  onRemove: (id: string) => void
}

/** The row can have the focus itself, for when the focused button disappears. */
const focusRow = (row: Element | null | undefined) => (row as HTMLElement | null)?.focus()

export function NotificationItem(props: NotificationItemProps) {
  const { notification, index, expanded, removing, swipeEnabled, onTap, onRemove } = props
  const text = useTexts(TEXTS)
  const contentId = useId()
  const { title, body } = notificationText(notification, useLanguage().language)
  const isUnread = !notification.read_at
  const isLong = isLongNotification(body)
  const swipe = useRowSwipe(removing, () => onRemove(notification.id))

  const content = (
    <>
      <span className="notification-item__title">
        {title}
        {isUnread && <span className="notification-item__dot" />}
      </span>
      <span id={contentId}>
        {body && (
          <span className="notification-item__body" data-folded={isLong && !expanded}>
            {body}
          </span>
        )}
        {isLong && <span className="notification-item__more">{expanded ? text.less : text.more}</span>}
        <NoticeFooter notification={notification} />
      </span>
    </>
  )
  return (
    <li
      className="notification-item"
      tabIndex={-1}
      inert={removing}
      data-unread={isUnread}
      style={{ '--row': Math.min(index, NOTIFICATION_STAGGER_MAX) }}
    >
      <div className="notification-item__card" {...(swipeEnabled && swipe)}>
        <NotificationIcon type={notification.type} />
        {isUnread || isLong ? (
          <button
            type="button"
            className="notification-item__content"
            aria-label={isUnread ? `${title} — ${text.markRead}` : title}
            aria-describedby={contentId}
            aria-expanded={isLong ? expanded : undefined}
            onClick={(event) => {
              // Once it is read, a short notice is no longer a button, and loses the focus.
              if (!isLong) focusRow(event.currentTarget.closest('li'))
              onTap(notification, isLong)
            }}
          >
            {content}
          </button>
        ) : (
          <div className="notification-item__content">{content}</div>
        )}
        <button
          type="button"
          className="notification-item__delete"
          aria-label={text.deleteNotice}
          title={text.delete}
          onClick={(event) => {
            const row = event.currentTarget.closest('li')
            const isStaying = (other: Element | null | undefined) => other && !other.hasAttribute('inert')
            focusRow(
              [row?.nextElementSibling, row?.previousElementSibling].find(isStaying) ??
                row?.closest('[role="dialog"]'),
            )
            onRemove(notification.id)
          }}
        >
          <Trash2 size={15} aria-hidden />
        </button>
      </div>
    </li>
  )
}
