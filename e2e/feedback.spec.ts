import { newPerson } from './devices'
import { answerConsent, expect, test } from './test'

test('a person who is signed in rates a calculator, and a message that can’t be sent stays', async ({
  browser,
  request,
}) => {
  const openDevice = await newPerson(browser, request, `ines-${Date.now()}@example.com`)
  const page = await openDevice()
  await page.goto('/app?tool=savings')

  const open = page.getByRole('button', { name: 'Feedback', exact: true })
  await open.click()
  const dialog = page.getByRole('dialog', { name: 'Report an issue' })
  const send = dialog.getByRole('button', { name: 'Send Feedback' })
  const message = dialog.getByRole('textbox', { name: 'Describe the issue' })
  await message.fill('   ')
  await expect(send).toBeDisabled()
  await message.fill('The figure jumps.')
  await page.route('**/feedback', (route) => route.abort(), { times: 1 })
  await send.click()
  await expect(send).toBeEnabled()
  await expect(message).toHaveValue('The figure jumps.')

  await message.fill('')
  await dialog.getByRole('button', { name: '4 stars' }).click()
  await send.click()
  await expect(dialog.getByText('Thank you for your feedback!')).toBeVisible()
  await expect(dialog).toBeHidden()
  await expect(open).toBeFocused()
})

test('the release notes open at the foot of the calculators', async ({ page }) => {
  await answerConsent(page)
  await page.goto('/app')
  await page.getByRole('button', { name: 'Patch notes' }).click()
  const dialog = page.getByRole('dialog', { name: 'Patch notes' })
  await expect(dialog.getByText(/^Current version \d+\.\d+\.\d+$/)).toBeVisible()
  // Once the dialog has the focus, it also gets the keys.
  await expect(dialog.getByRole('button').first()).toBeFocused()
  await page.keyboard.press('Escape')
  await expect(dialog).toBeHidden()
})
