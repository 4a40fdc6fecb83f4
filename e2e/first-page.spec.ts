import { expect, test } from './test'

for (const [locale, width] of [
  ['en-CA', 1280],
  ['fr-CA', 390],
] as const) {
  test.describe(`a first visit with a ${locale} browser, ${width} pixels wide`, () => {
    test.use({ locale, viewport: { width, height: 800 } })

    test('says what Talvo is and shows a price, and changes its language at a click', async ({ page }) => {
      const english = locale === 'en-CA'
      await page.goto('/')
      await expect(page.getByRole('heading', { name: 'Talvo' })).toBeVisible()
      await expect(page.getByText(english ? /^\$\d+\.\d\d$/ : /^\d+,\d\d\s\$$/)).toBeVisible()
      await expect(page.locator('html')).toHaveAttribute('lang', locale)
      expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(width)

      await page.getByRole('button', { name: english ? 'Français' : 'English' }).click()
      await expect(page.locator('html')).toHaveAttribute('lang', english ? 'fr-CA' : 'en-CA')
      await page.reload()
      await expect(page.getByText(english ? 'Prix fictif' : 'Sample price')).toBeVisible()
      expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(width)

      await page.getByRole('link', { name: english ? 'Ouvrir Talvo' : 'Open Talvo' }).click()
      await expect(page.getByRole('heading', { name: english ? 'Outils' : 'Tools' })).toBeVisible()
    })
  })
}
