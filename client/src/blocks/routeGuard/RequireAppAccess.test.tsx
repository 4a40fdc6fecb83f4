// @vitest-environment jsdom
import { render, screen } from '@testing-library/react'
import { BrowserRouter, Route, Routes } from 'react-router'
import { beforeEach, expect, test } from 'vitest'
import { signedIn } from '../../../test/signedIn'
import { AuthContext, type AuthContextValue, GUEST } from '../../state/auth/authContext'
import { consumePendingTool, peekPendingTool, setPendingTool } from '../../state/pendingTool/pendingTool'
import { RequireAppAccess } from './RequireAppAccess'

beforeEach(() => sessionStorage.clear())

test.each<[string, AuthContextValue, string, string, string | null]>([
  ['a guest who asks for the health score', GUEST, '?tool=health', 'first page', 'health'],
  ['a person who does', signedIn(), '?tool=health', 'app', null],
  ['a guest who asks for an account', GUEST, '?tool=tfsa', 'app', null],
  ['a guest with a made-up calculator', GUEST, '?tool=constructor', 'app', null],
  ['somebody whose session is still read', { ...GUEST, isLoading: true }, '?tool=health', 'Loading', null],
])('%s', (_, person, search, shown, pending) => {
  window.history.replaceState(null, '', `/app${search}`)
  render(
    <AuthContext value={person}>
      <BrowserRouter>
        <Routes>
          <Route path="/" element={<p role="status" aria-label="first page" />} />
          <Route
            path="/app"
            element={
              <RequireAppAccess>
                <p role="status" aria-label="app" />
              </RequireAppAccess>
            }
          />
        </Routes>
      </BrowserRouter>
    </AuthContext>,
  )
  expect(screen.getByRole('status').getAttribute('aria-label')).toBe(shown)
  expect(peekPendingTool()).toBe(pending)
})

test('a calculator that waits for the sign-in is opened on this page, and not again on the next one', () => {
  setPendingTool('car')
  expect([consumePendingTool(), consumePendingTool()]).toEqual(['car', 'car'])
  expect(sessionStorage.getItem('talvo_pending_tool')).toBeNull()
  setPendingTool('nonsense')
  expect([peekPendingTool(), consumePendingTool()]).toEqual([null, null])
  expect(sessionStorage.getItem('talvo_pending_tool')).toBe('nonsense')
})
