// @vitest-environment jsdom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { beforeEach, expect, test, vi } from 'vitest'
import { signedIn } from '../../../test/signedIn'
import { track } from '../../services/analytics/track'
import { onWindowEvent } from '../../services/windowEvents'
import { AuthContext, type AuthContextValue, GUEST } from '../../state/auth/authContext'
import { ACCEPT_ALL_CONSENT, writeConsentRecord } from '../../state/consent/consentRecord'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { beginSession, endSession } from '../../state/session/steps/order'
import { ThemeProvider } from '../../state/theme/ThemeProvider'
import { ScorecardPage } from './ScorecardPage'

vi.mock('../../services/analytics/track', async (original) => ({
  ...(await original<object>()),
  track: vi.fn(),
}))

const fetched = vi.fn((_address: string, _request?: RequestInit) => Promise.resolve(new Response('{}')))
const logged = () =>
  fetched.mock.calls
    .filter(([address]) => address.endsWith('/api/score/log'))
    .map(([, request]) => JSON.parse(request?.body as string))

beforeEach(() => {
  localStorage.clear()
  sessionStorage.clear()
  fetched.mockClear()
  vi.mocked(track).mockClear()
  vi.stubGlobal('fetch', fetched)
  Element.prototype.scrollTo = vi.fn()
})

const open = (person: AuthContextValue = GUEST) =>
  render(
    <ThemeProvider>
      <LanguageProvider>
        <AuthContext value={person}>
          <MemoryRouter initialEntries={['/score']}>
            <ScorecardPage />
          </MemoryRouter>
        </AuthContext>
      </LanguageProvider>
    </ThemeProvider>,
  )

const LABELS = [
  'Annual income (gross, CAD)',
  'Monthly expenses (CAD)',
  'Emergency cash on hand (CAD)',
  'Non-mortgage debt (CAD)',
  'Retirement savings so far (CAD)',
] as const
const type = (label: string, value: string) =>
  fireEvent.change(screen.getByLabelText(label), { target: { value } })
const answer = (...values: string[]) => values.forEach((value, index) => type(LABELS[index] as string, value))
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }))
const submit = () => press('See my score →')
const score = () => screen.getByRole('img', { name: /^Talvo Health Score/ }).getAttribute('aria-label')
const stored = () => JSON.parse(localStorage.getItem('talvo-score-v1') ?? 'null')

const EMPTY = { income: '', expenses: '', cash: '', debt: '', retirement: '', submitted: false }
const RETIREMENT_ENTRY = {
  weakest_vital: 'retirement',
  composite_score: 57,
  suggested_slugs: [
    'cpp-oas-when-to-start-canada',
    'retirement-withdrawal-strategies-canada',
    'income-splitting-retirement-canada',
  ],
}

test('five answers give a score, which is counted once and is there at the next visit', () => {
  open()
  submit()
  expect(screen.getAllByText('Needed to calculate your score.')).toHaveLength(5)
  expect(document.activeElement).toBe(screen.getByLabelText(LABELS[0]))
  answer('60000', '3000', '12000', '12000', '0')
  // None is missing, and still there is no score.
  screen.getByText('An amount above zero is needed to calculate your score.')
  submit()
  expect(document.activeElement).toBe(screen.getByLabelText(LABELS[4]))
  expect(logged()).toEqual([])
  type(LABELS[4], '90000')
  submit()
  expect(score()).toBe('Talvo Health Score 57 / 100')
  screen.getByText('computed on 4 of 6 vitals')
  expect(logged()).toEqual([RETIREMENT_ENTRY])

  cleanup()
  open()
  expect([score(), logged().length]).toEqual(['Talvo Health Score 57 / 100', 1])
  press('← Edit my numbers')
  answer('80000', '4000', '24000', '0', '1200000')
  submit()
  screen.getByText('All benchmarks met')
  expect(logged()[1]).toMatchObject({ weakest_vital: 'savings', composite_score: 100 })
})

test('a savings rate below 0 is put down to a partner’s income', () => {
  open()
  answer('43400', '4100', '5000', '0', '20000')
  submit()
  screen.getByText(/A partner’s income isn’t counted\.$/)
})

test('the figures of the calculators come first, and damaged ones of an earlier visit don’t count', () => {
  writeConsentRecord(ACCEPT_ALL_CONSENT, 'banner')
  localStorage.setItem('finance_shared_profile', '{"annualIncome":"85000"}')
  const earlier = { income: '60000', expenses: '3000', cash: '1'.repeat(32), debt: 5, submitted: 'true' }
  localStorage.setItem('talvo-score-v1', JSON.stringify(earlier))
  open()
  expect(stored()).toEqual({ ...EMPTY, income: '85000', expenses: '3000' })
})

test('an answer that was left as it was doesn’t undo what was changed elsewhere meanwhile', () => {
  writeConsentRecord(ACCEPT_ALL_CONSENT, 'banner')
  const key = 'finance_shared_profile'
  localStorage.setItem(key, '{"annualIncome":"60000","monthlyExpenses":"3000"}')
  open()
  const newValue = '{"annualIncome":"85000","monthlyExpenses":"3000"}'
  localStorage.setItem(key, newValue)
  act(() => void window.dispatchEvent(new StorageEvent('storage', { key, newValue })))
  answer('60000', '3500', '12000', '12000', '90000')
  submit()
  expect(JSON.parse(localStorage.getItem(key) ?? '')).toMatchObject({
    annualIncome: '85000',
    monthlyExpenses: '3500',
    emergencyCash: '12000',
    nonMortgageDebt: '12000',
  })
})

test('other numbers are tried without touching the answers or what is advised', () => {
  open()
  answer('60000', '3000', '12000', '12000', '90000')
  submit()
  type('Exact value: Retirement savings', '900000')
  expect(score()).toBe('Talvo Health Score 79 / 100')
  screen.getByText('Simulated. Your real score: 57')
  screen.getByRole('button', { name: 'Open the Retirement (FIRE) calculator →' })
  // The slider's range grows for a typed amount, but not while the slider is moved.
  const slider = screen.getByRole<HTMLInputElement>('slider', { name: 'Annual income' })
  type('Exact value: Annual income', '150000')
  expect(slider.max).toBe('180000')
  fireEvent.change(slider, { target: { value: '180000' } })
  expect([slider.max, slider.value]).toEqual(['180000', '180000'])
  press('Back to my numbers')
  expect([score(), slider.max]).toEqual(['Talvo Health Score 57 / 100', '120000'])
  expect(stored()).toMatchObject({ income: '60000', retirement: '90000' })
  expect(vi.mocked(track).mock.calls).toEqual([['score_whatif_used']])
})

test('a guest opens the calculator as it is, or is offered an account for it and stays where they are', () => {
  const dialogs: string[] = []
  const stop = onWindowEvent('talvo-open-auth', ({ mode }) => void dialogs.push(mode))
  open()
  answer('60000', '3000', '0', '0', '900000')
  submit()
  const withoutAccount = screen.getByRole('link', { name: 'Open without an account' })
  expect(withoutAccount.getAttribute('href')).toBe('/app?tool=budget')
  press('Open the Budget planner →')
  stop()
  expect([dialogs, sessionStorage.getItem('talvo_pending_tool')]).toEqual([['signup'], 'budget'])
  // Without the bot challenge, the newsletter can't be offered.
  expect([screen.queryByText('or'), screen.queryByText('Talvo newsletter')]).toEqual([null, null])
  score()
})

test('a session that ends leaves an empty quiz, and the person gets theirs back unless they signed out', async () => {
  const ada = signedIn()
  const signIn = () => act(async () => ada.session && beginSession(ada.session))
  await signIn()
  await act(async () => void open(ada))
  answer('60000', '3000', '12000', '12000', '90000')
  submit()
  await act(async () => void endSession('ada', 'revoked'))
  expect(stored()).toEqual(EMPTY)
  expect(screen.getByLabelText<HTMLInputElement>(LABELS[0]).value).toBe('')
  await signIn()
  expect(score()).toBe('Talvo Health Score 57 / 100')
  await act(async () => void endSession('ada', 'chosen'))
  expect(stored()).toEqual(EMPTY)
  answer('60000', '3000', '12000', '12000', '90000')
  submit()
  expect(logged()).toEqual([RETIREMENT_ENTRY, RETIREMENT_ENTRY])
})
