// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { beforeEach, expect, test } from 'vitest'
import type { ApiError, ApiResult } from '../../services/backend/apiResult'
import { useRequest } from './useRequest'

const failure = { ok: false, error: { status: 500, message: 'Busy' } as ApiError } as const
let pending: { key: string | null; settle: (answer: ApiResult<string>) => Promise<void> }[]
beforeEach(() => {
  pending = []
})

const open = (key: string | null) =>
  renderHook(
    ({ name }) =>
      useRequest(
        name,
        () =>
          new Promise<ApiResult<string>>((resolve) => {
            pending.push({ key: name, settle: (answer) => act(async () => resolve(answer)) })
          }),
      ),
    { initialProps: { name: key } },
  )

test('the answer to the latest request counts, even if an older one arrives later', async () => {
  const { result, rerender } = open('a')
  rerender({ name: 'b' })
  expect(result.current).toMatchObject({ data: null, isLoading: true })
  await pending[1]?.settle({ ok: true, data: 'of b' })
  await pending[0]?.settle({ ok: true, data: 'of a' })
  expect(result.current).toMatchObject({ data: 'of b', isLoading: false })
  rerender({ name: null })
  expect(result.current).toMatchObject({ data: null, isLoading: false })
  expect(pending.map(({ key }) => key)).toEqual(['a', 'b'])
})

test('the last good answer stays after a failure, and the request can be repeated', async () => {
  const { result } = open('a')
  await pending[0]?.settle({ ok: true, data: 'first' })
  act(() => result.current.reload())
  expect(result.current).toMatchObject({ data: 'first', isLoading: true })
  await pending[1]?.settle(failure)
  expect(result.current).toMatchObject({ data: 'first', error: { message: 'Busy' }, isLoading: false })
  act(() => result.current.reload())
  expect(result.current.error).toBeNull()
  await pending[2]?.settle({ ok: true, data: 'second' })
  expect(result.current).toMatchObject({ data: 'second', error: null })
})
