import type { WaitlistEntryWire, WaitlistGroupWire } from '../../data/wire/admin/waitlist'

export interface WaitlistFilter {
  search: string
  status: 'all' | 'waiting' | 'notified'
  withNote: boolean
}

export const NO_FILTER: WaitlistFilter = { search: '', status: 'all', withNote: false }

export const isFiltered = ({ search, status, withNote }: WaitlistFilter) =>
  search !== '' || status !== 'all' || withNote

interface Counts {
  waiting: number
  notified: number
}

/** The entries that ask for the same broker and match the filter. */
export interface BrokerGroup extends Counts {
  key: string
  /** The name as the first of them wrote it. */
  broker: string
  oldest_submitted_at: string
  entries: WaitlistEntryWire[]
  /** Counts everybody who waits for this broker, whatever the filter: an action affects all of them. */
  everybody: Counts
}

/** Names mean the same broker if they differ only in capitals or in spaces around them. */
export const brokerKey = (name: string) => (name || 'unknown').toLowerCase().trim()

function passes(entry: WaitlistEntryWire, { search, status, withNote }: WaitlistFilter) {
  const { email, broker_guess, user_details, notified_at } = entry
  if (status !== 'all' && Boolean(notified_at) !== (status === 'notified')) return false
  if (withNote && !user_details) return false
  const text = `${email} ${broker_guess} ${user_details ?? ''}`.toLowerCase()
  return text.includes(search.trim().toLowerCase())
}

const count = (counts: Counts, { notified_at }: WaitlistEntryWire) => {
  counts[notified_at ? 'notified' : 'waiting']++
}

/** The broker for which most people wait comes first. */
export function groupWaitlistEntries(
  loaded: readonly WaitlistGroupWire[],
  filter: WaitlistFilter,
): BrokerGroup[] {
  const everybody = new Map<string, Counts>()
  const groups = new Map<string, BrokerGroup>()
  for (const entry of loaded.flatMap(({ entries }) => entries)) {
    const { broker_guess: broker, submitted_at } = entry
    const key = brokerKey(broker)
    const all = everybody.get(key) ?? { waiting: 0, notified: 0 }
    everybody.set(key, all)
    count(all, entry)
    if (!passes(entry, filter)) continue
    const group = groups.get(key) ?? {
      key,
      broker,
      waiting: 0,
      notified: 0,
      oldest_submitted_at: submitted_at,
      entries: [],
      everybody: all,
    }
    groups.set(key, group)
    count(group, entry)
    if (Date.parse(submitted_at) < Date.parse(group.oldest_submitted_at)) {
      group.oldest_submitted_at = submitted_at
    }
    group.entries.push(entry)
  }
  return [...groups.values()].toSorted((a, b) => b.waiting - a.waiting)
}
