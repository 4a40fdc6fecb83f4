import { createStore, useStore } from '../../lib/store'

export type ToastKind = 'success' | 'error' | 'info'

/** The side to which a toast slides away; 0 fades it in place. */
export type ExitDirection = -1 | 0 | 1

interface ToastOptions {
  /** 0 keeps the toast until it is dismissed. */
  durationMs?: number
  /** Adds a button that calls this. */
  retry?: () => void
  /** That button's label; "Retry" when absent. */
  actionLabel?: string
}

export interface Toast extends ToastOptions {
  id: number
  kind: ToastKind
  message: string
  durationMs: number
  leaving: boolean
  exitDir: ExitDirection
}

export const TOAST_EXIT_MS = 160
const MOST_AT_ONCE = 4

/** Oldest first. */
export const toastStore = createStore<readonly Toast[]>([])
export const useToasts = () => useStore(toastStore)

/** The time needed to read the toast, with more for errors. */
const readingTimeMs = (kind: ToastKind, message: string) =>
  (kind === 'error' ? 6_000 : 3_500) + Math.min(3_500, 45 * message.length)

let lastId = 0

const show =
  (kind: ToastKind) =>
  (message: string, options: ToastOptions = {}) => {
    const id = ++lastId
    const durationMs = options.durationMs ?? readingTimeMs(kind, message)
    const added: Toast = { ...options, id, kind, message, durationMs, leaving: false, exitDir: 0 }
    toastStore.set((toasts) => [...toasts, added].slice(-MOST_AT_ONCE))
    return id
  }

export function dismissToast(id: number, exitDir: ExitDirection = 0) {
  const leaving = toastStore.get().find((toast) => toast.id === id && !toast.leaving)
  if (!leaving) return
  toastStore.set((toasts) =>
    toasts.map((toast) => (toast === leaving ? { ...toast, leaving: true, exitDir } : toast)),
  )
  setTimeout(() => toastStore.set((toasts) => toasts.filter((toast) => toast.id !== id)), TOAST_EXIT_MS)
}

/** Shows a short message, from any code. Each function returns the toast's id. */
export const toast = {
  success: show('success'),
  error: show('error'),
  info: show('info'),
  dismiss: dismissToast,
}
