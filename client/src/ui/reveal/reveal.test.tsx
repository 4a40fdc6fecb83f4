// @vitest-environment jsdom
import { act, render } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { useRevealOnScroll } from './useRevealOnScroll'

afterEach(() => vi.unstubAllGlobals())

function Page({ isLong }: { isLong: boolean }) {
  useRevealOnScroll()
  return (
    <>
      <p className="reveal">first</p>
      {isLong && <p className="reveal">second</p>}
    </>
  )
}

const revealed = () => Array.from(document.querySelectorAll('.reveal-visible'), (one) => one.textContent)

test('elements that are added later appear when they are scrolled into view, and not before', async () => {
  const observed: Element[] = []
  let see = (_: Element) => {}
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      constructor(notify: (entries: unknown[]) => void) {
        see = (target) => notify([{ isIntersecting: true, target }])
      }
      observe = (element: Element) => observed.push(element)
      unobserve() {}
      disconnect() {}
    },
  )
  const { rerender } = render(<Page isLong={false} />)
  await act(async () => rerender(<Page isLong />))
  expect([observed.length, revealed()]).toEqual([2, []])
  see(observed[1] as Element)
  expect(revealed()).toEqual(['second'])
})

test('without an observer everything shows at once', () => {
  render(<Page isLong />)
  expect(revealed()).toEqual(['first', 'second'])
})
