// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { expect, test } from 'vitest'
import type { ApiError, ApiResult } from '../../services/backend/apiResult'
import { type Page, usePages } from './usePages'

type Answer = ApiResult<Page<{ id: string }, string>>

const page = (ids: string, next: string | null = null): Answer => ({
  ok: true,
  data: { items: ids.split('').map((id) => ({ id })), next },
})
const FAILURE: ApiError = { status: 500, code: 'X', message: 'Told', devMessage: '[500]', retryable: false }

/** A list whose answers come when the test gives them. */
function openList() {
  const asked: { name: string; answer: (answer: Answer) => Promise<void> }[] = []
  const hook = renderHook(
    ({ search }) =>
      usePages(
        search,
        (place?: string) =>
          new Promise<Answer>((resolve) => {
            const answer = (given: Answer) => act(async () => resolve(given))
            asked.push({ name: `${search}:${place ?? 'first'}`, answer })
          }),
      ),
    { initialProps: { search: 'a' } },
  )
  return {
    list: () => hook.result.current,
    ids: () => hook.result.current.items?.map(({ id }) => id).join(''),
    search: (search: string) => hook.rerender({ search }),
    asked: () => asked.map(({ name }) => name).join(' '),
    answer: (name: string, answer: Answer) => asked.findLast((one) => one.name === name)?.answer(answer),
  }
}

test('pages follow each other without doubles, and a second press asks for nothing', async () => {
  const { list, ids, asked, answer } = openList()
  expect(list()).toMatchObject({ items: null, isLoading: true, hasMore: false })
  await answer('a:first', page('123', '3'))
  act(() => void list().loadMore())
  act(() => void list().loadMore())
  expect(list().isLoadingMore).toBe(true)
  await answer('a:3', page('345', '5'))
  expect([ids(), asked()]).toEqual(['12345', 'a:first a:3'])

  // Loaded again, the list is as long as before.
  act(() => list().reload())
  await answer('a:first', page('023', '3'))
  expect(ids()).toBe('12345')
  await answer('a:3', page('45', null))
  expect([ids(), list().hasMore]).toEqual(['02345', false])
})

test('a page of the former search never mixes with the next one', async () => {
  const { list, ids, search, asked, answer } = openList()
  await answer('a:first', page('12', '2'))
  act(() => void list().loadMore())
  search('b')
  expect(ids()).toBe('12')
  act(() => void list().loadMore())
  expect(asked()).toBe('a:first a:2 b:first')
  await answer('b:first', page('89', '9'))
  await answer('a:2', page('34'))
  expect([ids(), list().isLoadingMore, list().hasMore]).toEqual(['89', false, true])
})

test('a page that fails is asked for again, and the others stay', async () => {
  const { list, ids, answer } = openList()
  await answer('a:first', page('12', '2'))
  act(() => void list().loadMore())
  await answer('a:2', { ok: false, error: FAILURE })
  expect([ids(), list().error, list().isLoadingMore]).toEqual(['12', '[500]', false])
  act(() => void list().loadMore())
  expect(list().error).toBeNull()
  await answer('a:2', page('34'))
  expect(ids()).toBe('1234')
})
