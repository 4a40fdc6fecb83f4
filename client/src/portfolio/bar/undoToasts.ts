import { createStore } from '../../lib/store'
import { onWindowEvent } from '../../services/windowEvents'

/** A portfolio, or one holding of it. */
export interface RemovedItem {
  kind: 'portfolio' | 'holding'
  id: string
  name: string
}

interface UndoToast extends RemovedItem {
  leaving: boolean
}

export const UNDO_SHOWN_MS = 7000
const EXIT_MS = 260
const RESUME_DELAY_MS = 80

/** Notices that offer to undo a removal. Each has its own time, which stands still while somebody reads. */
export function createUndoToasts(now: () => number = () => performance.now()) {
  /** Newest first. */
  const store = createStore<readonly UndoToast[]>([])
  const timers = new Map<string, ReturnType<typeof setTimeout>>()
  const deadlines = new Map<string, number>()
  /** How much time each notice has left, in milliseconds; null while time runs. */
  let paused: Map<string, number> | null = null
  let resumeTimer: ReturnType<typeof setTimeout> | undefined

  const stop = (id: string) => {
    clearTimeout(timers.get(id))
    timers.delete(id)
    deadlines.delete(id)
    paused?.delete(id)
  }
  const isLeaving = (id: string) => store.get().some((toast) => toast.id === id && toast.leaving)

  function leave(id: string) {
    if (isLeaving(id)) return
    stop(id)
    store.set((toasts) => toasts.map((toast) => (toast.id === id ? { ...toast, leaving: true } : toast)))
    timers.set(
      id,
      setTimeout(() => {
        timers.delete(id)
        store.set((toasts) => toasts.filter((toast) => toast.id !== id))
      }, EXIT_MS),
    )
  }

  function schedule(id: string, delayMs: number) {
    stop(id)
    deadlines.set(id, now() + delayMs)
    timers.set(
      id,
      setTimeout(() => leave(id), delayMs),
    )
  }

  function resume() {
    const left = paused
    paused = null
    for (const [id, ms] of left ?? []) if (!isLeaving(id)) schedule(id, Math.max(1, ms))
  }

  return {
    store,
    leave,
    /** For when a file replaces what a portfolio holds: a holding that came back would count beside the file's. */
    leaveHoldings(replaced?: readonly { id: string }[]) {
      const ids = replaced && new Set(replaced.map(({ id }) => id))
      for (const { kind, id } of store.get()) if (kind === 'holding' && ids?.has(id) !== false) leave(id)
    },
    show(item: RemovedItem) {
      const { id } = item
      stop(id)
      store.set((toasts) => [{ ...item, leaving: false }, ...toasts.filter((toast) => toast.id !== id)])
      if (paused) paused.set(id, UNDO_SHOWN_MS)
      else schedule(id, UNDO_SHOWN_MS)
    },
    pause() {
      clearTimeout(resumeTimer)
      if (paused) return
      const left = new Map([...deadlines].map(([id, deadline]) => [id, Math.max(0, deadline - now())]))
      for (const id of left.keys()) stop(id)
      paused = left
    },
    /** Waits a moment: the pointer may only be moving from one notice to the next. */
    resumeSoon() {
      clearTimeout(resumeTimer)
      resumeTimer = setTimeout(resume, RESUME_DELAY_MS)
    },
    forgetAll() {
      clearTimeout(resumeTimer)
      for (const { id } of store.get()) stop(id)
      paused = null
      store.set([])
    },
  }
}

export type UndoToasts = ReturnType<typeof createUndoToasts>

/** Kept outside the panel: anyone who looks at a calculator meanwhile can still undo the removal. */
export const undoToasts = createUndoToasts()

onWindowEvent('talvo-portfolios-left', undoToasts.forgetAll)
