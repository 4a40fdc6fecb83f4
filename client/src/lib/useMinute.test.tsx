// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { useMinute } from './useMinute'

afterEach(() => void vi.useRealTimers())

test('somebody who wakes a machine reads the time at once', () => {
  vi.useFakeTimers({ now: new Date('2026-12-31T12:00') })
  const { result } = renderHook(useMinute)
  const woken = new Date('2027-01-04T12:00')
  vi.setSystemTime(woken)
  act(() => void document.dispatchEvent(new Event('visibilitychange')))
  expect(result.current).toBe(woken.getTime())
})
