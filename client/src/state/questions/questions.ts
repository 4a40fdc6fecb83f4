import type { Language } from '../../lib/language'
import { createStore, useStore } from '../../lib/store'

export type QuestionTone = 'default' | 'warning' | 'danger'

export interface ConfirmRequest {
  title?: string
  /** Its line breaks are shown. */
  message: string
  confirmLabel?: string
  cancelLabel?: string
  tone?: QuestionTone
  /** Of the labels that aren't given. */
  locale?: Language
  hideCancel?: boolean
  zIndex?: number
}

/** The confirming button, the other one, or neither: the question was left with Escape, Back or a press beside it. */
type Answer = boolean | null

interface QueuedRequest extends ConfirmRequest {
  id: number
  resolve: (answer: Answer) => void
  /** What had focus when the question was asked. */
  trigger: HTMLElement | null
}

const confirmQueue = createStore<readonly QueuedRequest[]>([])
export const useConfirmQueue = () => useStore(confirmQueue)

let lastId = 0

/** Asks the person, after the questions that are still open. For two buttons that both do something. */
export function ask(request: ConfirmRequest): Promise<Answer> {
  const focused = document.activeElement
  const trigger = focused instanceof HTMLElement && focused !== document.body ? focused : null
  return new Promise((resolve) => {
    confirmQueue.set((queue) => [...queue, { ...request, id: ++lastId, resolve, trigger }])
  })
}

/** As `ask`; false when they cancel in any way. */
export const confirm = async (request: ConfirmRequest) => (await ask(request)) === true

type NotifyRequest = Omit<ConfirmRequest, 'confirmLabel' | 'cancelLabel' | 'hideCancel'> & {
  okLabel?: string
}

/** Says something with a single button; over once it is closed. */
export async function notify({ okLabel, ...request }: NotifyRequest): Promise<void> {
  await confirm({ ...request, confirmLabel: okLabel, hideCancel: true })
}

/** Whoever was asked has left. */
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
