import { createStore } from '../../../lib/store'
import { announce } from '../../../ui/announce/announce'

export const TOAST_LIFETIME_MS = 8_000

export interface UndoToast {
  id: number
  label: string
  /** Reverts the action of this notice; missing if that isn't possible. */
  undo?: () => unknown
}

/** The operator's last actions, each as long as it can be undone. */
export function createUndoStack() {
  /** Oldest first. */
  const store = createStore<readonly UndoToast[]>([])
  let lastId = 0

  const dismiss = (id: number) => store.set((toasts) => toasts.filter((toast) => toast.id !== id))
  const take = (toast: UndoToast) => {
    dismiss(toast.id)
    void toast.undo?.()
  }
  return {
    store,
    dismiss,
    take,
    push(toast: Omit<UndoToast, 'id'>) {
      const id = ++lastId
      store.set((toasts) => [...toasts, { ...toast, id }])
      announce(toast.label)
      setTimeout(() => dismiss(id), TOAST_LIFETIME_MS)
    },
    /** Takes back the latest that can be. False when there is none. */
    takeLatest(): boolean {
      const latest = store.get().findLast(({ undo }) => undo)
      if (latest) take(latest)
      return latest !== undefined
    },
  }
}

export type UndoStack = ReturnType<typeof createUndoStack>
