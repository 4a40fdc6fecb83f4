import { portfolio } from '../client/test/holdings'
import { FIXTURE, openPortfolio } from './portfolioFixture'
import { expect, test } from './test'

test('on a phone the assistant answers from what the person holds, and nothing covers its button', async ({
  page,
}) => {
  await page.setViewportSize({ width: 390, height: 844 })
  await openPortfolio(page, [portfolio('Mine', FIXTURE), portfolio('Empty')])
  const bubble = page.getByRole('button', { name: 'AI Assistant' })
  await bubble.click()
  await page.getByRole('button', { name: "What's my biggest position?" }).click()
  await page.getByRole('button', { name: 'Grant and continue' }).click()
  const panel = page.getByRole('dialog', { name: 'AI Assistant' })
  await expect(panel.getByText('has 3 positions')).toBeVisible()
  await expect(page.getByLabel('Your question')).toBeFocused()
  await page.keyboard.press('Escape')
  await expect(bubble).toBeFocused()

  // The notice that offers to undo this is as wide as the phone, and soon disappears by itself.
  await page.getByRole('button', { name: 'Remove Mine' }).click()
  await expect(page.getByRole('button', { name: 'Undo' })).toBeVisible()
  await bubble.click({ timeout: 2000 })
  await page.getByLabel('Your question').fill('And now?')
  await page.keyboard.press('Enter')
  await expect(panel.getByText('There are no holdings')).toBeVisible()
})
