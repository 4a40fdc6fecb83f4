// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { useCaptcha } from './useCaptcha'

vi.mock('../../data/buildSettings', async (original) => ({
  ...(await original<object>()),
  CAPTCHA_SITE_KEY: 'a-site-key',
}))

const page = window as unknown as { turnstile?: object; _turnstileOnLoad?: () => void }
interface Callbacks {
  callback: (token: string) => void
  'expired-callback': () => void
}

const script = () => document.getElementById('cf-ts-script') as HTMLScriptElement

beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal('fetch', vi.fn().mockResolvedValue(null))
})
afterEach(() => void vi.useRealTimers())

test('a blocked script is reported, another try loads it, and each token is used for one request', async () => {
  const { result, unmount } = renderHook(useCaptcha)
  result.current.containerRef.current = document.createElement('div')
  expect(result.current.status).toBe('loading')
  await act(async () => script().dispatchEvent(new Event('error')))
  expect(result.current.status).toBe('error')

  act(() => result.current.retry())
  expect(result.current.status).toBe('loading')
  // The script has neither loaded nor failed.
  await act(() => vi.advanceTimersByTimeAsync(12_000))
  expect(result.current.status).toBe('error')

  act(() => result.current.retry())
  const vendor = {
    render: vi.fn((_container: Element, _options: Callbacks) => 'widget'),
    reset: vi.fn(),
    remove: vi.fn(),
  }
  page.turnstile = vendor
  await act(async () => page._turnstileOnLoad?.())
  const [, options] = vendor.render.mock.lastCall ?? []
  expect(options).toMatchObject({ sitekey: 'a-site-key', appearance: 'interaction-only' })

  act(() => options?.callback('token 1'))
  expect(result.current.status).toBe('ready')
  let taken: (string | null)[] = []
  act(() => {
    taken = [result.current.takeToken()]
  })
  taken.push(result.current.takeToken())
  expect(taken).toEqual(['token 1', null])
  expect(vendor.reset).toHaveBeenCalledWith('widget')

  act(() => options?.callback('token 2'))
  act(() => options?.['expired-callback']())
  expect([result.current.status, result.current.takeToken()]).toEqual(['loading', null])

  unmount()
  expect(vendor.remove).toHaveBeenCalledWith('widget')
})
