import type { Language } from '../../lib/language'
import { createStore, useStore } from '../../lib/store'

export type QuestionTone = 'default' | 'warning' | 'danger'

export interface ConfirmRequest {
  title?: string
  /** Line breaks in the message are shown. */
  message: string
  confirmLabel?: string
  cancelLabel?: string
  tone?: QuestionTone
  /** The language of the labels that aren't given. */
  locale?: Language
  hideCancel?: boolean
  zIndex?: number
}

/**
 * True for the confirming button, false for the other one, null for neither: the person pressed Escape or Back, or
 * clicked outside.
 */
type Answer = boolean | null

interface QueuedRequest extends ConfirmRequest {
  id: number
  resolve: (answer: Answer) => void
  /** The element that had the focus when the question was asked. */
  trigger: HTMLElement | null
}

const confirmQueue = createStore<readonly QueuedRequest[]>([])
export const useConfirmQueue = () => useStore(confirmQueue)

let lastId = 0

/**
 * Asks the person, once all earlier questions are answered. For two buttons that both do something; otherwise use
 * `confirm`.
 */
export function ask(request: ConfirmRequest): Promise<Answer> {
  const focused = document.activeElement
  const trigger = focused instanceof HTMLElement && focused !== document.body ? focused : null
  return new Promise((resolve) => {
    confirmQueue.set((queue) => [...queue, { ...request, id: ++lastId, resolve, trigger }])
  })
}

/** Like `ask`, but false whenever the person doesn't confirm. */
export const confirm = async (request: ConfirmRequest) => (await ask(request)) === true

type NotifyRequest = Omit<ConfirmRequest, 'confirmLabel' | 'cancelLabel' | 'hideCancel'> & {
  okLabel?: string
}

/** Shows a message with a single button. Resolves once it is closed. */
export async function notify({ okLabel, ...request }: NotifyRequest): Promise<void> {
  await confirm({ ...request, confirmLabel: okLabel, hideCancel: true })
}

/** For when the person who was asked has signed out. */
export function withdrawQuestions() {
  for (const { id } of confirmQueue.get()) settleConfirm(id, null)
}

export function settleConfirm(id: number, answer: Answer) {
  const request = confirmQueue.get().find((queued) => queued.id === id)
  if (!request) return
  confirmQueue.set((queue) => queue.filter((queued) => queued !== request))
  request.trigger?.focus()
  request.resolve(answer)
}
