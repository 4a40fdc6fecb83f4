// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { mockedApi, plannedApi } from '../../../test/plannedApi'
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

test('feedback whose answer got lost counts once when it is sent again, and a refusal doesn’t stick', async () => {
  open()
  const send = async () => {
    press('Send Feedback')
    await pass()
    return new Headers(mockedApi.apiFetch.mock.lastCall?.[1]?.headers).get('Idempotency-Key')
  }
  press('3 stars')
  const first = await send()
  const error = { status: 403, code: 'FORBIDDEN', message: '', devMessage: '', retryable: false }
  mockedApi.apiFetch.mockResolvedValueOnce({ ok: false, error })
  expect(await send()).toBe(first)
  const second = await send()
  expect(second).not.toBe(first)
  press('4 stars')
  expect(await send()).not.toBe(second)
})
