// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { LanguageProvider } from '../../../state/language/LanguageProvider'
import { ActiveSessions } from './ActiveSessions'
import type { ActiveSessions as ActiveSessionsState } from './useActiveSessions'

test('a double click signs out one device, also when the next one has already moved up to its place', () => {
  const end = vi.fn()
  const list = (...devices: string[]) => {
    const sessions = devices.map((id) => ({ id, device: id, ip: '', lastActiveAt: '', isCurrent: false }))
    const state = { sessions, others: sessions, ending: null, end } as unknown as ActiveSessionsState
    return (
      <LanguageProvider>
        <ActiveSessions state={state} />
      </LanguageProvider>
    )
  }
  const { rerender } = render(list('Laptop', 'Phone'))
  const press = (device: string, detail: number) =>
    fireEvent.click(screen.getByRole('button', { name: `Revoke – ${device}` }), { detail })
  press('Laptop', 1)
  rerender(list('Phone'))
  press('Phone', 2)
  expect(end.mock.calls).toEqual([['Laptop']])
})
