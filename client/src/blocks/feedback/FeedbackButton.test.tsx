// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { plannedApi } from '../../../test/plannedApi'
import { signedIn } from '../../../test/signedIn'
import { AuthContext } from '../../state/auth/authContext'
import { handleBack } from '../../state/backStack/backStack'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { FeedbackButton } from './FeedbackButton'

vi.mock('../../services/backend/apiFetch', async () => (await import('../../../test/plannedApi')).mockedApi)

beforeEach(() => {
  vi.useFakeTimers()
  plannedApi.reset()
})
afterEach(() => void vi.useRealTimers())

const pass = (ms = 0) => act(() => vi.advanceTimersByTimeAsync(ms))
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }))

const open = () => {
  render(
    <LanguageProvider>
      <AuthContext value={signedIn()}>
        <FeedbackButton toolKey="beta-program" toolLabel="BETA program" />
      </AuthContext>
    </LanguageProvider>,
  )
  press('Feedback')
}

test('while feedback is being sent only the button closes the form, and a late answer still says thanks', async () => {
  let answer = (_: object) => {}
  plannedApi.answers['POST /feedback'] = new Promise((resolve) => {
    answer = resolve
  })
  open()
  press('3 stars')
  press('Send Feedback')
  await pass()
  act(() => void handleBack())
  fireEvent.keyDown(document.body, { key: 'Escape' })
  await pass(500)
  expect(screen.getByRole('dialog')).toBeTruthy()
  press('Close')
  await pass(500)
  expect(screen.queryByRole('dialog')).toBeNull()

  press('Feedback')
  answer({})
  await pass()
  expect(screen.getByText('Thank you for your feedback!')).toBeTruthy()
  expect(document.activeElement).toBe(screen.getByRole('dialog'))
  await pass(1500)
  expect(screen.queryByRole('dialog')).toBeNull()
  expect(plannedApi.calls[0]?.json).toMatchObject({ rating: 3, message: '', tool_snapshot: {} })
})

test('feedback whose answer got lost counts once when it is sent again', async () => {
  open()
  for (const rating of ['3 stars', null, '4 stars']) {
    if (rating) press(rating)
    press('Send Feedback')
    await pass()
  }
  const [first, again, other] = plannedApi.calls.map(({ options }) =>
    new Headers(options.headers).get('Idempotency-Key'),
  )
  expect(again).toBe(first)
  expect(other).not.toBe(first)
})
