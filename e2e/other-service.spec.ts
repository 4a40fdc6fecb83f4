import { expect, test } from './test'

test.use({ locale: 'fr-CA' })

test('by keyboard alone through the page that stands in for another service', async ({
  page,
  backend,
  baseURL,
}) => {
  const address = 'lee@example.com'
  const asked = { provider: 'google', redirect_to: `${baseURL}/kit`, code_challenge_method: 's256' }
  await page.goto(`/auth/v1/authorize?${new URLSearchParams({ ...asked, code_challenge: 'a-hash' })}`)
  await expect(page.getByRole('heading')).toHaveText('Choisissez un compte')
  await page.keyboard.type('Lee')
  await page.keyboard.press('Tab')
  await page.keyboard.type(address)
  await page.keyboard.press('Enter')
  await expect(page.getByText(address)).toBeVisible()

  const [mail = ''] = (await backend.mailTo(address)).slice(-1)
  await page.keyboard.type('no code')
  await page.keyboard.press('Enter')
  await expect(page.getByRole('alert')).toHaveText(/^Ce code ne correspond pas/)
  await page.keyboard.type(/^\d{6}$/m.exec(mail)?.[0] ?? '')
  await page.keyboard.press('Enter')
  await page.waitForURL(/\/kit\?code=[\w-]+$/)
})
