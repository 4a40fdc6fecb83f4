import { randomUUID } from 'node:crypto'
import type { NotificationWire } from '../client/src/data/wire/people'
import type { Accounts } from './signIn/accounts'
import type { Store } from './store'

/** As the operators have written it: kept once for everybody. */
export type Notice = Omit<NotificationWire, 'read_at'>
export type NoticeText = Pick<Notice, 'type' | 'title_en' | 'title_fr' | 'body_en' | 'body_fr'>

/** What one person has done with the notices, by their ids. */
interface Marks {
  /** When each was read. */
  read: Record<string, string>
  removed: string[]
}

export interface Notices {
  publish(text: Partial<NoticeText>): Notice
  /**
   * Whoever has read it already isn't bothered again, unless it is news: then everybody has it as on the first day.
   * Null when there is no such notice.
   */
  correct(id: string, text: Partial<NoticeText>, options?: { isNews?: boolean }): Notice | null
  /** For everybody. */
  remove(id: string): void
  /** All of them, the newest first. */
  list(): Notice[]
  /** Counts now, and then tells of any notice how many people have it and how many of them have read it. */
  measureReach(): (notice: Notice) => { sent_count: number; read_count: number }
  /** The newest first. Whoever came later has missed nothing. */
  listFor(person: string): NotificationWire[]
  markRead(person: string, ids: readonly string[]): void
  /** For this person alone. */
  removeFor(person: string, id: string): void
  exists(id: string): boolean
}

export function manageNotices(store: Store, now: () => number, accounts: Accounts): Notices {
  const nowText = () => new Date(now()).toISOString()
  const marksOf = (person: string) => store.get<Marks>('notice-marks', person) ?? { read: {}, removed: [] }
  const keep = (notice: Notice) => {
    store.put('notices', notice.id, notice)
    return notice
  }
  /** As if nobody had touched it. */
  function forgetMarks(noticeId: string) {
    for (const { id, document } of store.entries<Marks>('notice-marks')) {
      const { [noticeId]: readAt, ...read } = document.read
      const removed = document.removed.filter((other) => other !== noticeId)
      if (readAt || removed.length < document.removed.length) store.put('notice-marks', id, { read, removed })
    }
  }
  return {
    publish(text) {
      const at = nowText()
      const blank = { type: 'info', title_en: '', title_fr: '', body_en: '', body_fr: '' } as const
      return keep({ ...blank, ...text, id: randomUUID(), created_at: at, updated_at: at })
    },
    correct(id, text, { isNews = false } = {}) {
      const notice = store.get<Notice>('notices', id)
      if (notice && isNews) forgetMarks(id)
      return notice && keep({ ...notice, ...text, updated_at: nowText() })
    },
    remove(id) {
      store.remove('notices', id)
      forgetMarks(id)
    },
    list: () => store.list<Notice>('notices').reverse(),
    measureReach() {
      const people = accounts.list().filter(({ confirmedAt }) => confirmedAt)
      const marks = store.list<Marks>('notice-marks')
      return ({ id, created_at }) => ({
        sent_count: people.filter(({ createdAt }) => createdAt <= created_at).length,
        read_count: marks.filter(({ read }) => read[id]).length,
      })
    },
    listFor(person) {
      const { read, removed } = marksOf(person)
      const since = accounts.find(person)?.createdAt ?? nowText()
      return store
        .list<Notice>('notices')
        .filter(({ id, created_at }) => created_at >= since && !removed.includes(id))
        .map((notice) => ({ ...notice, read_at: read[notice.id] ?? null }))
        .reverse()
    },
    markRead(person, ids) {
      const marks = marksOf(person)
      for (const id of ids) marks.read[id] ??= nowText()
      store.put('notice-marks', person, marks)
    },
    removeFor(person, id) {
      const { read, removed } = marksOf(person)
      store.put('notice-marks', person, { read, removed: [...new Set([...removed, id])] })
    },
    exists: (id) => store.get('notices', id) !== null,
  }
}
