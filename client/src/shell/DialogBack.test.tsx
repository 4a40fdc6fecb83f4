// @vitest-environment jsdom
import { act, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { BrowserRouter, useLocation } from 'react-router'
import { expect, test, vi } from 'vitest'
import { usePortalBackHandler } from '../state/backStack/backStack'
import { useOpenModal } from '../state/openModals/openModals'
import { DialogBack } from './DialogBack'

function Page() {
  const [open, setOpen] = useState(['dialog', 'select'])
  const isOpen = open.includes('dialog')
  useOpenModal(isOpen)
  usePortalBackHandler(isOpen, () => setOpen([]))
  usePortalBackHandler(open.includes('select'), () => setOpen(['dialog']))
  return <output>{[useLocation().pathname, ...open].join(' ')}</output>
}

test('Back closes one popup after the other above a page that stays, and only then leaves it', async () => {
  window.history.replaceState({ idx: 0 }, '', '/faq')
  window.history.pushState({ idx: 1 }, '', '/about')
  render(
    <BrowserRouter>
      <DialogBack />
      <Page />
    </BrowserRouter>,
  )
  for (const content of ['/about dialog', '/about', '/faq']) {
    act(() => window.history.back())
    await vi.waitFor(() => expect(screen.getByRole('status').textContent).toBe(content))
    await vi.waitFor(() => expect(window.location.pathname).toBe(content.split(' ')[0]))
  }
})
