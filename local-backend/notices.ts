import { randomUUID } from 'node:crypto'
import type { NotificationWire } from '../client/src/data/wire/people'
import type { Accounts } from './signIn/accounts'
import type { Store } from './store'

/** A notice as the operators wrote it. It is stored once for everybody. */
export type Notice = Omit<NotificationWire, 'read_at'>
export type NoticeText = Pick<Notice, 'type' | 'title_en' | 'title_fr' | 'body_en' | 'body_fr'>

/** What one person has done with the notices, by their ids. */
interface Marks {
  /** When each was read. */
  read: Record<string, string>
  removed: string[]
}

export interface Notices {
  /** A notice that is published again under its id replaces the first one. */
  publish(text: Partial<NoticeText>, id?: string): Notice
  /**
   * Changes a notice. Anyone who has read it isn't disturbed again, unless `isNews` is set: then it is new for
   * everybody. Null if there is no such notice.
   */
  correct(id: string, text: Partial<NoticeText>, options?: { isNews?: boolean }): Notice | null
  /** Removes it for everybody. */
  remove(id: string): void
  /** All of them, the newest first. */
  list(): Notice[]
  /**
   * Counts once, and returns a function that tells for any notice how many people have it and how many have read it.
   */
  measureReach(): (notice: Notice) => { sent_count: number; read_count: number }
  /** A person's notices, the newest first. People who signed up later get the older ones too. */
  listFor(person: string): NotificationWire[]
  markRead(person: string, ids: readonly string[]): void
  /** Removes it for this person only. */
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
  /** Forgets who has read or removed the notice. */
  function forgetMarks(noticeId: string) {
    for (const { id, document } of store.entries<Marks>('notice-marks')) {
      const { [noticeId]: readAt, ...read } = document.read
      const removed = document.removed.filter((other) => other !== noticeId)
      if (readAt || removed.length < document.removed.length) store.put('notice-marks', id, { read, removed })
    }
  }
  return {
    publish(text, id = randomUUID()) {
      const at = nowText()
      const blank = { type: 'info', title_en: '', title_fr: '', body_en: '', body_fr: '' } as const
      return keep({ ...blank, ...text, id, created_at: at, updated_at: at })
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
