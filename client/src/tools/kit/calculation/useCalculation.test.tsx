// @vitest-environment jsdom
import { renderHook, waitFor } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { apart, type SumApart } from './apart'
import { useCalculation } from './useCalculation'

interface Props {
  n: number
  isOpen?: boolean
}

const inputs = (sum: ((input: { n: number }) => number) | SumApart<{ n: number }, number>) =>
  renderHook(({ n, isOpen }: Props) => useCalculation(sum, { n }, isOpen), {
    initialProps: { n: 1 } as Props,
  })

test('a sum is done again for another input only, and never for a tab that doesn’t show', () => {
  const double = vi.fn(({ n }: { n: number }) => 2 * n)
  const { result, rerender } = inputs(double)
  expect(result.current).toEqual({ result: 2, isPending: false })
  rerender({ n: 1 })
  rerender({ n: 5, isOpen: false })
  expect(double).toHaveBeenCalledTimes(1)
  rerender({ n: 5 })
  expect(result.current.result).toBe(10)
})

test('in a worker, the last result stays until the next one is there, and what was typed over is never begun', async () => {
  const asked: number[] = []
  const answers: (() => void)[] = []
  class FakeWorker {
    onmessage?: (event: { data: number }) => void
    terminate() {}
    postMessage({ n }: { n: number }) {
      asked.push(n)
      answers.push(() => this.onmessage?.({ data: 2 * n }))
    }
  }
  const { result, rerender } = inputs(
    apart(
      () => new FakeWorker() as unknown as Worker,
      async () => () => Number.NaN,
    ),
  )
  await waitFor(() => expect(answers).toHaveLength(1))
  answers[0]?.()
  await waitFor(() => expect(result.current).toEqual({ result: 2, isPending: false }))
  for (const n of [2, 3, 4]) {
    rerender({ n })
    await Promise.resolve()
    expect(result.current).toEqual({ result: 2, isPending: true })
  }
  await waitFor(() => expect(answers).toHaveLength(2))
  answers[1]?.()
  await waitFor(() => expect(answers).toHaveLength(3))
  answers[2]?.()
  await waitFor(() => expect(result.current).toEqual({ result: 8, isPending: false }))
  expect(asked).toEqual([1, 2, 4])
})

test('without workers the page does the sum itself', async () => {
  const { result } = inputs(
    apart(
      () => {
        throw new Error('refused')
      },
      async () =>
        ({ n }) =>
          2 * n,
    ),
  )
  await waitFor(() => expect(result.current.result).toBe(2))
})
