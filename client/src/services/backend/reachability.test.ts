// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import {
  isConnectivityImpaired,
  isDeviceOffline,
  markNetworkFailure,
  markReachable,
  onReachabilityRecovered,
  useReachabilityDegraded,
} from './reachability'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  markReachable()
  vi.useRealTimers()
})

const pass = (ms: number) => act(() => void vi.advanceTimersByTime(ms))

it('shows a lost connection after two failures without an answer between them, and its return at once', () => {
  const { result } = renderHook(useReachabilityDegraded)
  const recovered = vi.fn()
  onReachabilityRecovered(() => {
    throw new Error('one listener fails')
  })
  const stop = onReachabilityRecovered(recovered)

  markNetworkFailure()
  pass(5000)
  expect([result.current, isConnectivityImpaired()]).toEqual([false, true])
  markReachable()
  markNetworkFailure()
  markNetworkFailure()
  pass(300)
  markReachable()
  pass(5000)
  expect(result.current).toBe(false)
  expect(recovered).not.toHaveBeenCalled()

  markNetworkFailure()
  markNetworkFailure()
  pass(599)
  expect(result.current).toBe(false)
  pass(1)
  expect(result.current).toBe(true)
  act(markReachable)
  expect(result.current).toBe(false)
  expect(recovered).toHaveBeenCalledTimes(1)
  stop()
})

it('calls a listener once, even if it subscribes again during the call', () => {
  const told = vi.fn(() => {
    stop()
    if (told.mock.calls.length < 5) stop = onReachabilityRecovered(told)
  })
  let stop = onReachabilityRecovered(told)
  window.dispatchEvent(new Event('offline'))
  window.dispatchEvent(new Event('online'))
  expect(told).toHaveBeenCalledTimes(1)
  stop()
})

it('believes a device that says it has no network', () => {
  const { result } = renderHook(useReachabilityDegraded)
  act(() => void window.dispatchEvent(new Event('offline')))
  act(markReachable)
  expect([result.current, isDeviceOffline()]).toEqual([true, true])
  markNetworkFailure()
  act(() => void window.dispatchEvent(new Event('online')))
  expect([result.current, isConnectivityImpaired()]).toEqual([false, false])
})
