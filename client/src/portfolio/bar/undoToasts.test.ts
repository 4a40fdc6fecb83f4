import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createUndoToasts } from './undoToasts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const seconds = (count: number) => vi.advanceTimersByTime(count * 1000)

test('a notice’s time stands still while somebody reads, and each has its own', () => {
  const toasts = createUndoToasts()
  const ids = () => toasts.store.get().map(({ id }) => id)
  toasts.show({ kind: 'portfolio', id: 'first', name: 'First' })
  seconds(5)
  toasts.pause()
  toasts.show({ kind: 'portfolio', id: 'second', name: 'Second' })
  seconds(15)
  expect(ids()).toEqual(['second', 'first'])
  toasts.resumeSoon()
  seconds(1.9)
  expect(ids()).toEqual(['second', 'first'])
  seconds(0.5)
  expect(ids()).toEqual(['second'])
  seconds(5)
  expect(ids()).toEqual([])
})

test('a notice that is closing disappears, whatever the pointer does', () => {
  const toasts = createUndoToasts()
  toasts.show({ kind: 'portfolio', id: 'gone', name: 'Gone' })
  toasts.leave('gone')
  toasts.pause()
  toasts.resumeSoon()
  seconds(0.3)
  expect(toasts.store.get()).toEqual([])
})
