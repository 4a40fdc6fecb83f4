import { useLayoutEffect, useRef } from 'react'
import { createStore } from '../../lib/store'

// For whoever keeps a person's figures in memory: when to read them again, and when to send what isn't sent yet.

/** Counts how often the figures in this browser's storage became others than a page has read. */
const replacements = createStore(0)

export const announceOtherFigures = () => replacements.set((count) => count + 1)

/** For whoever keeps personal figures in memory: calls when they have to be read again. */
export function useOtherFigures(readAgain: () => void) {
  const known = useRef(replacements.get())
  useLayoutEffect(() => {
    const compare = () => {
      if (known.current === replacements.get()) return
      known.current = replacements.get()
      readAgain()
    }
    // They may have been replaced since the first render.
    compare()
    return replacements.subscribe(compare)
  }, [readAgain])
}

type Send = () => Promise<unknown>
const senders = new Set<Send>()

/** For whoever sends figures to the account a while after their last change. Returns the function that unregisters. */
export function registerSender(send: Send) {
  senders.add(send)
  return () => void senders.delete(send)
}

/** Whoever wants to sign out isn't held up for longer by a network that doesn't answer. */
const PATIENCE_MS = 8000

/** Before a sign-out by choice, while the backend still answers in the person's name. Never fails. */
export const sendUnsentFigures = () =>
  Promise.race([
    Promise.allSettled(Array.from(senders, (send) => send())),
    new Promise((resolve) => setTimeout(resolve, PATIENCE_MS)),
  ])
