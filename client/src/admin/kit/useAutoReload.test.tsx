// @vitest-environment jsdom
import { act, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { ApiResult } from '../../services/backend/apiResult'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { ReloadLine } from './ReloadLine'
import { useAutoReload } from './useAutoReload'

const FAILURE: ApiResult<never> = {
  ok: false,
  error: { status: 500, code: 'X', message: 'Told', devMessage: '[500]', retryable: false },
}

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000))

/** A tab that counts how often it is drawn, and whose answers can be made to fail. */
async function openTab(options: { isSteady?: boolean } = {}) {
  const ask = vi.fn(async (): Promise<ApiResult<string>> => ({ ok: true, data: 'figures' }))
  let drawn = 0
  function Tab() {
    drawn++
    const reload = useAutoReload('tab', ask, options)
    return (
      <>
        <ReloadLine of={reload} />
        <button type="button" onClick={reload.reload}>
          {[reload.data, reload.lastError && 'failed'].filter(Boolean).join(', ')}
        </button>
      </>
    )
  }
  render(<Tab />, { wrapper: LanguageProvider })
  await pass(0)
  return {
    ask,
    drawn: () => drawn,
    countdown: () => /next in (.*)/.exec(document.body.textContent ?? '')?.[1]?.slice(0, 4),
    shown: () => screen.getByRole('button').textContent,
    loadByHand: () => act(async () => screen.getByRole('button').click()),
  }
}

test('figures are asked for again every five minutes, also after a failure, and only the countdown is redrawn', async () => {
  const { ask, drawn, countdown, shown } = await openTab()
  expect(countdown()).toBe('5:00')
  const before = drawn()
  await pass(299)
  expect([countdown(), ask.mock.calls.length, drawn()]).toEqual(['0:01', 1, before])

  ask.mockResolvedValueOnce(FAILURE)
  await pass(1)
  expect([countdown(), ask.mock.calls.length, shown()]).toEqual(['5:00', 2, 'figures, failed'])
  await pass(300)
  expect([countdown(), ask.mock.calls.length, shown()]).toEqual(['5:00', 3, 'figures'])
})

test('a load by hand starts the five minutes anew, unless the pace is steady', async () => {
  const usual = await openTab()
  await pass(200)
  await usual.loadByHand()
  await pass(150)
  expect([usual.countdown(), usual.ask.mock.calls.length]).toEqual(['2:30', 2])
  document.body.replaceChildren()

  const steady = await openTab({ isSteady: true })
  await pass(200)
  await steady.loadByHand()
  await pass(99)
  expect(steady.ask).toHaveBeenCalledTimes(2)
  steady.ask.mockResolvedValue(FAILURE)
  await pass(1)
  expect(steady.ask).toHaveBeenCalledTimes(3)
  await pass(250)
  expect(steady.countdown()).toBe('0:00')
})
