// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { BrowserRouter, Link, useLocation } from 'react-router'
import { expect, test, vi } from 'vitest'
import { usePortalBackHandler } from '../state/backStack/backStack'
import { DialogBack } from './DialogBack'

function Page() {
  const [open, setOpen] = useState<string[]>([])
  usePortalBackHandler(open.includes('dialog'), () => setOpen([]))
  usePortalBackHandler(open.includes('select'), () => setOpen(['dialog']))
  return (
    <>
      <output>{[useLocation().pathname, ...open].join(' ')}</output>
      <button type="button" onClick={() => setOpen(open.length > 0 ? [] : ['dialog', 'select'])}>
        Open or close
      </button>
      <Link to="/about">Go on</Link>
    </>
  )
}

test('Back closes one popup after the other, on the first page too, and only then leaves the page', async () => {
  window.history.replaceState({ idx: 0 }, '', '/faq')
  render(
    <BrowserRouter>
      <DialogBack />
      <Page />
    </BrowserRouter>,
  )
  const press = (name: string) => fireEvent.click(screen.getByText(name))
  const expectAfterBack = async (content: string) => {
    act(() => window.history.back())
    await vi.waitFor(() => expect(screen.getByRole('status').textContent).toBe(content))
    await vi.waitFor(() => expect(window.location.pathname).toBe(content.split(' ')[0]))
    // The browser returns to the previous entry with a delay. Another press before that would count from the wrong
    // entry.
    await vi.waitFor(() => expect(window.history.state.twin).toBe('upper'))
  }
  press('Open or close')
  await expectAfterBack('/faq dialog')
  await expectAfterBack('/faq')

  press('Go on')
  press('Open or close')
  await expectAfterBack('/about dialog')
  await expectAfterBack('/about')
  await expectAfterBack('/faq')

  press('Go on')
  press('Open or close')
  press('Open or close')
  await expectAfterBack('/faq')
})
