// @vitest-environment jsdom
import { act, cleanup, fireEvent, render } from '@testing-library/react'
import { BrowserRouter } from 'react-router'
import { expect, test, vi } from 'vitest'

/** Reloads the page: the code starts again, the browser's history stays. */
async function load() {
  cleanup()
  vi.resetModules()
  const { usePageScroll } = await import('./usePageScroll')
  function Page() {
    usePageScroll()
    return null
  }
  render(
    <BrowserRouter>
      <Page />
    </BrowserRouter>,
  )
}

test('Back returns to the same place on the previous page, even after a reload', async () => {
  vi.spyOn(window, 'scrollTo').mockImplementation(() => {})
  const root = document.documentElement
  window.history.replaceState({ idx: 0, key: 'guides' }, '', '/guides')
  await load()
  root.scrollTop = 700
  fireEvent.scroll(document)
  await vi.waitFor(() => expect(window.history.state.top).toBe(700))
  window.history.pushState({ idx: 1, key: 'guide' }, '', '/guides/resp')
  root.scrollTop = 0
  await load()
  act(() => window.history.back())
  await vi.waitFor(() => expect(root.scrollTop).toBe(700))
})
