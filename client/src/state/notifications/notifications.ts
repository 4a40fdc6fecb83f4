import type { NotificationsWire, NotificationWire } from '../../data/wire/people'
import { isRecord } from '../../lib/record'
import { createStore } from '../../lib/store'
import { track } from '../../services/analytics/track'
import { apiFetch } from '../../services/backend/apiFetch'
import { pathSegment } from '../../services/backend/pathSegment'
import { pollWhileVisible } from '../../services/backend/pollWhileVisible'

/** A notice from the operators, in both languages. */
export type AppNotification = NotificationWire
export type NotificationSource = 'panel' | 'card' | 'toast'

export interface NotificationsState {
  notifications: readonly AppNotification[]
  unread: number
  /** "error" when the last request failed, unless it ran in the background. */
  status: 'idle' | 'loading' | 'error'
  /** Notices that arrived after the first load of this sign-in, the oldest first. Each is announced once. */
  freshIds: readonly string[]
  /** Whether a load has succeeded since the sign-in. */
  loaded: boolean
}

const NOTHING: NotificationsState = {
  notifications: [],
  unread: 0,
  status: 'idle',
  freshIds: [],
  loaded: false,
}

export const NOTIFICATIONS_POLL_MS = 300_000
export const NOTIFICATIONS_PANEL_POLL_MS = 60_000

const store = createStore(NOTHING)

let person: string | null = null
let panelOpen = false
let subscribers = 0
let poll: { stop: () => void; everyMs: number } | null = null
/** Null until the first load: notices that were there before aren't announced. */
let knownIds: Set<string> | null = null

export const getNotificationsSnapshot = store.get
const setState = (patch: Partial<NotificationsState>) => store.set((state) => ({ ...state, ...patch }))

const isNotification = (row: unknown): row is AppNotification =>
  isRecord(row) &&
  ['id', 'title_en', 'title_fr', 'created_at'].every((name) => typeof row[name] === 'string') &&
  row.id !== ''

/** Finds unread notices that are new since the last load. */
function findFresh(notifications: readonly AppNotification[]): string[] {
  const known = knownIds
  const fresh = known ? notifications.filter(({ id, read_at }) => !read_at && !known.has(id)) : []
  knownIds ??= new Set(notifications.map(({ id }) => id))
  for (const { id } of fresh) knownIds.add(id)
  return fresh.sort((a, b) => Date.parse(a.created_at) - Date.parse(b.created_at)).map(({ id }) => id)
}

/** Requests that are on their way to the server: notices that were read or deleted. */
const changes = new Set<Promise<unknown>>()
let changesSent = 0

async function sendChange(path: string, method: 'PATCH' | 'POST' | 'DELETE') {
  changesSent += 1
  const sent = apiFetch(path, { method, silent: true })
  changes.add(sent)
  const answer = await sent
  changes.delete(sent)
  return answer
}

/**
 * Loads the list. If a change was sent meanwhile, the answer could undo it on the screen, so the list is requested
 * again.
 */
async function fetchList(silent: boolean) {
  for (;;) {
    while (changes.size > 0) await Promise.all(changes)
    const sentBefore = changesSent
    const answer = await apiFetch<Partial<NotificationsWire> | null>('/notifications', { silent })
    if (!answer.ok || sentBefore === changesSent) return answer
  }
}

export async function loadNotifications({ silent = false } = {}) {
  const startedFor = person
  if (!startedFor) return
  if (!silent) setState({ status: 'loading' })
  const answer = await fetchList(silent)
  // By now another person is signed in, or nobody.
  if (startedFor !== person) return
  const list = answer.ok ? answer.data?.notifications : undefined
  if (!Array.isArray(list)) {
    if (!silent) setState({ status: 'error' })
    return
  }
  const notifications = list.filter(isNotification)
  const unreadIds = new Set(notifications.filter(({ read_at }) => !read_at).map(({ id }) => id))
  const counted = answer.ok ? answer.data?.unread : undefined
  setState({
    notifications,
    unread: typeof counted === 'number' ? counted : unreadIds.size,
    // Notices that were read meanwhile, in another tab or on the phone, are no longer announced.
    freshIds: [...store.get().freshIds, ...findFresh(notifications)].filter((id) => unreadIds.has(id)),
    status: 'idle',
    loaded: true,
  })
}

function stopPolling() {
  poll?.stop()
  poll = null
}

function adjustPolling() {
  if (!person || subscribers === 0) return stopPolling()
  const everyMs = panelOpen ? NOTIFICATIONS_PANEL_POLL_MS : NOTIFICATIONS_POLL_MS
  if (poll?.everyMs === everyMs) return
  stopPolling()
  poll = { everyMs, stop: pollWhileVisible(() => void loadNotifications({ silent: true }), { everyMs }) }
}

/** Who reads the notices: a signed-in person's id, or null. */
export function setNotificationsActive(nextPerson: string | null) {
  if (nextPerson === person) return
  person = nextPerson
  knownIds = null
  panelOpen = false
  stopPolling()
  store.set(NOTHING)
  adjustPolling()
  void loadNotifications({ silent: true })
}

/** The list is requested regularly for as long as there is a listener. */
export function subscribeNotifications(listener: () => void) {
  const unsubscribe = store.subscribe(listener)
  subscribers += 1
  adjustPolling()
  return () => {
    unsubscribe()
    subscribers -= 1
    adjustPolling()
  }
}

export function setPanelOpen(open: boolean) {
  panelOpen = open
  adjustPolling()
}

const isUnread = (id: string) =>
  store.get().notifications.some((notice) => notice.id === id && !notice.read_at)

/** To be called once a notice has been announced. */
export const consumeFresh = (id: string) =>
  setState({ freshIds: store.get().freshIds.filter((fresh) => fresh !== id) })

const countOneLess = () => setState({ unread: Math.max(0, store.get().unread - 1) })

export async function markNotificationRead(id: string, source: NotificationSource = 'panel') {
  if (!isUnread(id)) return
  const read_at = new Date().toISOString()
  setState({
    notifications: store
      .get()
      .notifications.map((notice) => (notice.id === id ? { ...notice, read_at } : notice)),
  })
  countOneLess()
  consumeFresh(id)
  track('notification_read', { source })
  await sendChange(`/notifications/${pathSegment(id)}/read`, 'PATCH')
}

export function markAllRead() {
  if (store.get().unread === 0) return
  const now = new Date().toISOString()
  setState({
    notifications: store.get().notifications.map((notice) => ({ ...notice, read_at: notice.read_at ?? now })),
    unread: 0,
    freshIds: [],
  })
  track('notification_read', { source: 'mark_all' })
  void sendChange('/notifications/read-all', 'POST')
}

/** Notices that were deleted here, and not refused by the server, but whose rows are still on the screen. */
const leaving = new Set<string>()

/** Deletes a notice. Its row stays until `forgetNotification`, so that its removal can be animated first. */
export async function removeNotification(id: string) {
  if (isUnread(id)) countOneLess()
  consumeFresh(id)
  leaving.add(id)
  track('notification_deleted')
  const answer = await sendChange(`/notifications/${pathSegment(id)}`, 'DELETE')
  if (answer.ok) return
  leaving.delete(id)
  await loadNotifications({ silent: true })
}

/** Removes the row of a deleted notice. If the server refused to delete the notice, the row stays. */
export function forgetNotification(id: string) {
  if (!leaving.delete(id)) return
  setState({ notifications: store.get().notifications.filter((notice) => notice.id !== id) })
}
