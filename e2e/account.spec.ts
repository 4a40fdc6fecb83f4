import { portfolio } from '../client/test/holdings'
import { FIXTURE, openPortfolio, showPortfolio } from './portfolioFixture'
import { answerConsent, expect, test } from './test'

const PASSWORD = 'Maple-syrup-4'

test('a guest signs up, confirms the address, signs in, and finds their figures on every return', async ({
  page,
  request,
  backend,
}) => {
  const address = `noor-${Date.now()}@example.com`
  const dialog = page.getByRole('dialog')
  const button = (name: string) => dialog.getByRole('button', { name, exact: true })
  // The amount that was paid, since it doesn't change like prices.
  const figures = page.getByText('on $5,300.00 invested')
  const signIn = async () => {
    await dialog.getByLabel('Email or username').fill(address)
    await dialog.getByLabel('Password', { exact: true }).fill(PASSWORD)
    await button('Sign in').click()
  }

  await openPortfolio(page, [portfolio('Mine', FIXTURE)])
  await expect(figures).toBeVisible()
  await page.getByRole('button', { name: 'Tools', exact: true }).click()
  await page.getByRole('button', { name: 'Sign up free' }).click()

  await dialog.getByLabel('Email').fill(address)
  await dialog.getByLabel('Password', { exact: true }).fill(PASSWORD)
  await button('Create my account').click()
  await expect(dialog.getByRole('checkbox')).toBeFocused()
  await dialog.getByRole('checkbox').check()
  await button('Create my account').click()
  await expect(dialog).toHaveAccessibleName('Account created')

  await button('Sign in').click()
  await signIn()
  await expect(dialog.getByRole('alert').filter({ hasText: 'not confirmed yet' })).toBeVisible()
  const [mail = ''] = await backend.mailTo(address)
  const link = new URL(/http\S+/.exec(mail)?.[0] ?? '')
  const confirmed = await request.post('/auth/v1/verify', { data: Object.fromEntries(link.searchParams) })
  expect(confirmed.ok()).toBe(true)
  await button('Sign in').click()
  await expect(dialog).toBeHidden()
  // The button that had opened the dialog has disappeared.
  await expect(page.getByRole('main')).toBeFocused()
  await showPortfolio(page)
  await expect(figures).toBeVisible()

  const token = await page.evaluate(() => JSON.parse(localStorage.talvo_auth_session).access_token)
  // Talvo is closed meanwhile: an open page could ask the backend, and tell of the end before it is opened again.
  await page.goto('/robots.txt')
  await request.post('/auth/v1/logout?scope=global', { headers: { Authorization: `Bearer ${token}` } })
  await page.goto('/app')
  await expect(dialog.getByText('This device was signed out from another device.')).toBeVisible()
  await expect(figures).toBeHidden()
  await signIn()
  await expect(dialog).toBeHidden()
  await showPortfolio(page)
  await expect(figures).toBeVisible()
})

test('a guest fills three calculators, gets an account, and finds all three', async ({
  page,
  request,
  backend,
}) => {
  const address = `lou-${Date.now()}@example.com`
  await request.post('/auth/v1/signup', { data: { email: address, password: PASSWORD } })
  const [mail = ''] = await backend.mailTo(address)
  const link = new URL(/http\S+/.exec(mail)?.[0] ?? '')
  await request.post('/auth/v1/verify', { data: Object.fromEntries(link.searchParams) })

  const fields = [
    ['fire', 'Current Portfolio'],
    ['debt', 'Balance'],
    ['budget', 'Monthly Income'],
  ] as const
  const open = async (tool: string, name: string) => {
    await page.goto(`/app?tool=${tool}`)
    return page.getByRole('textbox', { name, exact: true }).first()
  }
  await answerConsent(page, { preferences: true })
  for (const [tool, name] of fields) await (await open(tool, name)).fill('4321')

  await page.getByRole('button', { name: 'Log in', exact: true }).click()
  const dialog = page.getByRole('dialog')
  await dialog.getByLabel('Email or username').fill(address)
  await dialog.getByLabel('Password', { exact: true }).fill(PASSWORD)
  await dialog.getByRole('button', { name: 'Sign in', exact: true }).click()
  await expect(dialog).toBeHidden()
  for (const [tool, name] of fields) await expect(await open(tool, name)).toHaveValue('4,321')
  expect(await page.evaluate(() => Object.keys(localStorage).filter((key) => key.includes('guest')))).toEqual(
    [],
  )
})

test('anyone who uses the keyboard reaches the box of the bot challenge', async ({ page }) => {
  const body = `
    window.turnstile = {
      render(slot, options) {
        slot.innerHTML = '<iframe srcdoc="<input type=checkbox>"></iframe>'
        options['before-interactive-callback']()
      },
      remove() {},
    }
    _turnstileOnLoad()`
  await page.route('**/challenge/script.js*', (route) =>
    route.fulfill({ contentType: 'text/javascript', body }),
  )
  await answerConsent(page)
  await page.goto('/')
  await page.getByRole('button', { name: 'Login' }).click()
  await expect(page.getByText('Please tick the box')).toBeVisible()
  await page.getByRole('button', { name: 'Create a free account' }).focus()
  await page.keyboard.press('Tab')
  await expect(page.frameLocator('iframe').getByRole('checkbox')).toBeFocused()
})
