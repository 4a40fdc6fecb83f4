import { type RefObject, useState } from 'react'
import type { TriageOutcome } from '../../../data/wire/admin/mission'
import { useTexts } from '../../../state/language/useTexts'
import { cutText } from '../records/findingText'
import { useUndoToast } from '../undo/UndoToastProvider'
import type { TriageKind, TriageRecord } from './triageKind'

const MOST_OF_NAME = 50

type Ids = ReadonlySet<string>
const NONE: Ids = new Set()

const idsOf = (records: readonly TriageRecord[]) => records.map(({ id }) => id)
const withIds = (ids: Ids, added: readonly string[]): Ids => new Set([...ids, ...added])
const withoutIds = (ids: Ids, gone: readonly string[]): Ids =>
  new Set([...ids].filter((id) => !gone.includes(id)))

/** The beginning of a name, for a notice. */
export const shortName = (name: string) => cutText(name, MOST_OF_NAME)

interface Step<T> {
  outcomeOf: (record: T) => TriageOutcome
  /** Writes to the console that a request failed. */
  warn: (error: unknown) => void
}

interface Announced<T> {
  label: (records: readonly T[]) => string
  /** The step that reverts this one; null if there is none. */
  back: Step<T> | null
}

const warnOf =
  (...tag: string[]) =>
  (error: unknown) =>
    console.warn(...tag, error)

/** The list that a card shows at the moment. */
export interface ShownList {
  reload: () => void
  /** The loaded records. Empty while they load again, since the answer may be older than the last decision. */
  records: readonly TriageRecord[]
}

/**
 * Sends the decisions of one list. `reload` belongs to that list. `shownRef` tells which list the operator sees when an
 * answer arrives, since they may have opened the other view by then.
 */
export function useTriage<T extends TriageRecord>(
  kind: TriageKind<T>,
  reload: () => void,
  shownRef: RefObject<ShownList>,
) {
  const text = useTexts(kind.texts)
  const push = useUndoToast()
  const [hidden, setHidden] = useState(NONE)
  const [busy, setBusy] = useState(NONE)
  const [ticked, setTicked] = useState<readonly T[]>([])
  const [isBulkBusy, setIsBulkBusy] = useState(false)

  /** Each by itself. Returns those that went through. */
  async function send(records: readonly T[], { outcomeOf, warn }: Step<T>): Promise<readonly T[]> {
    const answers = await Promise.allSettled(records.map((record) => kind.send(record.id, outcomeOf(record))))
    for (const answer of answers) if (answer.status === 'rejected') warn(answer.reason)
    return records.filter((_, place) => answers[place]?.status === 'fulfilled')
  }

  function hide(records: readonly T[]) {
    const ids = idsOf(records)
    setHidden((now) => withIds(now, ids))
    // Otherwise the next decision on all that is ticked would overrule this one.
    setTicked((now) => now.filter(({ id }) => !ids.includes(id)))
    if (shownRef.current.reload !== reload) shownRef.current.reload()
  }

  function show(records: readonly T[]) {
    const ids = idsOf(records)
    setHidden((now) => withoutIds(now, ids))
    const { current } = shownRef
    const known = current.reload === reload ? idsOf(current.records) : []
    if (!ids.every((id) => known.includes(id))) current.reload()
  }

  function announce(records: readonly T[], announced: Announced<T>) {
    const { label, back } = announced
    const undo = async (way: Step<T>) => {
      const returned = await send(records, way)
      show(returned)
      // The records that couldn't be reverted are still decided, so the notice appears again for another try.
      const left = records.filter((record) => !returned.includes(record))
      if (left.length > 0) announce(left, announced)
    }
    push({ label: label(records), undo: back ? () => undo(back) : undefined })
  }

  /** Disables the records meanwhile: a second decision would lead to two notices that contradict each other. */
  async function whileBusy(records: readonly T[], work: () => Promise<void>) {
    const ids = idsOf(records)
    setBusy((now) => withIds(now, ids))
    await work()
    setBusy((now) => withoutIds(now, ids))
  }

  const decide = (records: readonly T[], step: Step<T>, announced: Announced<T>) =>
    whileBusy(records, async () => {
      const done = await send(records, step)
      if (done.length === 0) return
      hide(done)
      announce(done, announced)
    })

  const reopening = (tag: string): Step<T> => ({ outcomeOf: () => 'open', warn: warnOf(`${tag} failed`) })

  function decideOne(record: T, outcome: TriageOutcome) {
    const { tags } = kind
    const former = outcome === 'open' ? kind.formerOutcome(record) : 'open'
    return decide(
      [record],
      { outcomeOf: () => outcome, warn: warnOf(`${tags.one} failed`) },
      {
        label: () => text.done(outcome, shortName(kind.nameOf(record))),
        back: former && { ...reopening(tags.undo), outcomeOf: () => former },
      },
    )
  }

  async function inBulk(work: Promise<void>) {
    setIsBulkBusy(true)
    await work
    setIsBulkBusy(false)
  }

  const decideTicked = (outcome: 'acted' | 'dismissed') =>
    inBulk(
      decide(
        ticked.filter(({ id }) => !busy.has(id)),
        { outcomeOf: () => outcome, warn: warnOf(kind.tags.bulk, outcome, 'failed') },
        {
          label: ({ length }) => text.doneBulk(outcome, length),
          back: reopening(kind.tags.bulkUndo),
        },
      ),
    )

  /** Marks records that were passed to the coding assistant together. */
  const markBatchActed = (records: readonly T[]) =>
    inBulk(
      decide(
        records,
        { outcomeOf: () => 'acted', warn: warnOf(`${kind.tags.batch} failed`) },
        { label: ({ length }) => text.doneBatch(length), back: reopening(kind.tags.batchUndo) },
      ),
    )

  const tick = (record: T, isTicked: boolean) =>
    setTicked((now) => [...now.filter(({ id }) => id !== record.id), ...(isTicked ? [record] : [])])

  return {
    hidden,
    busy,
    ticked,
    isBulkBusy,
    tick,
    clearTicked: () => setTicked([]),
    hide,
    /** Shows a notice about something that can't be undone. */
    tell: (label: string) => push({ label }),
    whileBusy,
    decideOne,
    decideTicked,
    markBatchActed,
  }
}

export type Triage<T extends TriageRecord> = ReturnType<typeof useTriage<T>>
