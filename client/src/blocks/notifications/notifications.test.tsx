// @vitest-environment jsdom
import { act, fireEvent, render, screen, within } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { plannedApi } from '../../../test/plannedApi'
import { signedIn } from '../../../test/signedIn'
import { AuthContext } from '../../state/auth/authContext'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { setNotificationsActive } from '../../state/notifications/notifications'
import { registerOpenModal } from '../../state/openModals/openModals'
import { NotificationBell } from './NotificationBell'
import { NotificationToast } from './NotificationToast'
import { NOTIFICATION_REMOVE_MS, NOTIFICATION_TOAST_EXIT_MS, NOTIFICATION_TOAST_MS } from './rules'

vi.mock('../../services/backend/apiFetch', async () => (await import('../../../test/plannedApi')).mockedApi)

const notice = (id: string, body_en = '') => ({
  id,
  type: 'info',
  title_en: id,
  title_fr: id,
  body_en,
  body_fr: body_en,
  created_at: '2026-01-01T00:00:00Z',
  updated_at: '2026-01-01T00:00:00Z',
  read_at: null,
})
const answerWith = (notifications: object[], unread = notifications.length) => {
  plannedApi.answers['GET /notifications'] = { notifications, unread }
}

beforeEach(() => {
  vi.useFakeTimers()
  plannedApi.reset()
  // In a narrow window the panel is a sheet, which needs no layout for its place.
  window.innerWidth = 390
})
afterEach(() => {
  setNotificationsActive(null)
  vi.useRealTimers()
})
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms))
const pollOnce = () => pass(300_000)

async function show() {
  render(
    <LanguageProvider>
      <AuthContext value={signedIn()}>
        <NotificationBell />
        <NotificationToast />
      </AuthContext>
    </LanguageProvider>,
  )
  await pass(0)
}
const bell = () => screen.getByRole('button', { name: /^Notifications/ })
const panel = () => screen.queryByRole('dialog', { name: 'Notifications' })
const openPanel = async () => {
  fireEvent.click(bell())
  await pass(0)
}
const toasted = () => screen.queryByRole('status')?.querySelector('strong')?.textContent

test('the bell counts to 99 and says how many there are', async () => {
  answerWith([notice('a')], 120)
  await show()
  expect(bell().textContent).toBe('99+')
  expect(bell().getAttribute('aria-label')).toBe('Notifications (120 unread)')
})

test('a list that can’t be loaded, and another try', async () => {
  await show()
  await openPanel()
  expect(panel()?.textContent).toContain("Couldn't load your notifications.")
  answerWith([])
  const retry = screen.getByRole('button', { name: 'Retry' })
  retry.focus()
  fireEvent.click(retry)
  await pass(0)
  expect(panel()?.textContent).toContain('Nothing new right now.')
  expect(document.activeElement).toBe(panel())
})

test('a press marks a notice as read, and opens a long one', async () => {
  answerWith([notice('short'), notice('long', 'x'.repeat(141))])
  await show()
  await openPanel()
  const [short, long] = screen.getAllByRole('listitem')
  if (!short || !long) throw new Error('no notices')
  fireEvent.click(within(short).getByRole('button', { name: 'short — Mark as read' }))
  expect(within(short).queryByRole('button', { name: /^short/ })).toBeNull()
  expect(document.activeElement).toBe(short)
  fireEvent.click(within(long).getByRole('button', { name: 'long — Mark as read' }))
  expect(within(long).getByRole('button', { name: 'long' }).ariaExpanded).toBe('true')
  expect(bell().textContent).toBe('')
})

test('a deleted notice disappears, one that the server keeps comes back, and the last one closes the sheet', async () => {
  answerWith([notice('a'), notice('b')])
  await show()
  await openPanel()
  const remove = async (place: number) => {
    fireEvent.click(screen.getAllByRole('button', { name: 'Delete notification' })[place] as HTMLElement)
    await pass(NOTIFICATION_REMOVE_MS)
    return screen.queryAllByRole('listitem').map((row) => row.querySelector('button')?.ariaLabel)
  }
  expect(await remove(0)).toEqual(['a — Mark as read', 'b — Mark as read'])
  plannedApi.answers['DELETE /notifications/a'] = {}
  plannedApi.answers['DELETE /notifications/b'] = {}
  expect(await remove(0)).toEqual(['b — Mark as read'])
  expect(panel()).not.toBeNull()
  await remove(0)
  await pass(150)
  expect(panel()).toBeNull()
})

test('notices that arrive are shown one after the other, and only a dismissed one is read', async () => {
  answerWith([])
  await show()
  answerWith([notice('a'), notice('b')])
  await pollOnce()
  expect(toasted()).toBe('a')
  await pass(NOTIFICATION_TOAST_MS + NOTIFICATION_TOAST_EXIT_MS)
  expect(toasted()).toBe('b')
  expect(bell().textContent).toBe('2')
  fireEvent.keyDown(window, { key: 'Escape' })
  await pass(NOTIFICATION_TOAST_EXIT_MS)
  expect(toasted()).toBeUndefined()
  expect(bell().textContent).toBe('1')
  expect(plannedApi.namesOf()).toContain('PATCH /notifications/b/read')
})

test('a notice is shown after the dialog has closed, and stays while the pointer is on it', async () => {
  answerWith([])
  await show()
  let closeDialog = () => {}
  act(() => {
    closeDialog = registerOpenModal('a dialog')
  })
  answerWith([notice('a')])
  await pollOnce()
  expect(toasted()).toBeUndefined()
  act(() => closeDialog())
  expect(toasted()).toBe('a')
  fireEvent.pointerEnter(screen.getByRole('status'))
  await pass(60_000)
  expect(toasted()).toBe('a')
  fireEvent.pointerLeave(screen.getByRole('status'))
  await pass(NOTIFICATION_TOAST_MS + NOTIFICATION_TOAST_EXIT_MS)
  expect(toasted()).toBeUndefined()
})
