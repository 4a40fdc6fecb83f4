import { type RefObject, useEffect, useState } from 'react'
import { createPortal } from 'react-dom'
import { track } from '../../services/analytics/track'
import { useTexts } from '../../state/language/useTexts'
import type { AppNotification } from '../../state/notifications/notifications'
import { useNotifications } from '../../state/notifications/useNotifications'
import { Button } from '../../ui/button/Button'
import { NotificationItem } from './NotificationItem'
import './notificationPanel.css'
import { NOTIFICATION_PANEL_WIDTH, type PanelPlace } from './panelPlace'
import { unreadCount } from './rules'
import { TEXTS } from './texts'
import { useRowRemoval } from './useRowRemoval'

function NotificationList({ isSheet, onClose }: { isSheet: boolean; onClose: () => void }) {
  const { notifications, markRead } = useNotifications()
  const [expandedIds, setExpandedIds] = useState<readonly string[]>([])
  const { leavingIds, removeRow } = useRowRemoval(() => {
    if (isSheet) onClose()
  })

  const tap = ({ id, read_at }: AppNotification, isLong: boolean) => {
    if (!read_at) void markRead(id, 'card')
    if (!isLong) return
    track('notification_expanded')
    setExpandedIds((ids) => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]))
  }

  return (
    <ul className="notification-panel__list">
      {notifications.map((notification, index) => (
        <NotificationItem
          key={notification.id}
          notification={notification}
          index={index}
          expanded={expandedIds.includes(notification.id)}
          removing={leavingIds.includes(notification.id)}
          swipeEnabled={isSheet}
          onTap={tap}
          onRemove={removeRow}
        />
      ))}
    </ul>
  )
}

interface PanelContentProps {
  isSheet: boolean
  onClose: () => void
  focusPanel: () => void
}

function PanelContent({ isSheet, onClose, focusPanel }: PanelContentProps) {
  const text = useTexts(TEXTS)
  const { notifications, status, loaded, reload } = useNotifications()
  if (status === 'loading' && !loaded) {
    return (
      <div className="notification-panel__waiting" role="status" aria-busy="true" aria-label={text.loading}>
        {[1, 2, 3].map((row) => (
          <div key={row} className="skeleton" />
        ))}
      </div>
    )
  }
  if (status === 'error') {
    return (
      <div className="notification-panel__message" role="status">
        <p>{text.failed}</p>
        <Button
          size="sm"
          onClick={() => {
            // The button disappears with the error message.
            focusPanel()
            void reload()
          }}
        >
          {text.retry}
        </Button>
      </div>
    )
  }
  if (notifications.length === 0) return <p className="notification-panel__message">{text.nothing}</p>
  return <NotificationList isSheet={isSheet} onClose={onClose} />
}

interface NotificationPanelProps {
  id: string
  panelRef: RefObject<HTMLDivElement | null>
  place: PanelPlace
  closing: boolean
  onClose: () => void
}

export function NotificationPanel({ id, panelRef, place, closing, onClose }: NotificationPanelProps) {
  const text = useTexts(TEXTS)
  const { unread, markAllRead } = useNotifications()
  const { origin, width = NOTIFICATION_PANEL_WIDTH, maxHeight, ...edges } = place
  const belowTitleBar = `100dvh - var(--titlebar-h) - ${edges.bottom ?? 0}px - 12px`
  const focusPanel = () => panelRef.current?.focus({ preventScroll: true })

  useEffect(() => panelRef.current?.focus({ preventScroll: true }), [panelRef])

  return createPortal(
    <div
      ref={panelRef}
      id={id}
      role="dialog"
      aria-label={text.title}
      tabIndex={-1}
      className="notification-panel"
      data-closing={closing}
      style={{
        ...edges,
        width,
        maxHeight: `min(${maxHeight}px, ${belowTitleBar})`,
        transformOrigin: origin,
      }}
      // React also passes clicks to the menu that contains the bell, which would react to them.
      onClick={(event) => event.stopPropagation()}
    >
      <div className="notification-panel__head">
        <h2>{text.title}</h2>
        {unread > 0 && (
          <>
            <span className="notification-panel__unread">{unreadCount(unread)}</span>
            <Button
              variant="link"
              size="sm"
              onClick={() => {
                // The button disappears when nothing is unread.
                focusPanel()
                markAllRead()
              }}
            >
              {text.readAll}
            </Button>
          </>
        )}
      </div>
      <PanelContent isSheet={origin === 'bottom center'} onClose={onClose} focusPanel={focusPanel} />
    </div>,
    document.body,
  )
}
