import { expect, openKit, test } from './test'

test('the remembered theme is there before the application starts', async ({ page }) => {
  await page.addInitScript(() => {
    localStorage.setItem('theme', 'gold')
    // At this moment the page has been parsed, and no module has run yet.
    document.addEventListener(
      'readystatechange',
      () => Object.assign(window, { firstTheme: document.documentElement.dataset.theme }),
      { once: true },
    )
  })
  await page.goto('/')
  await expect(page.getByRole('heading', { level: 1 })).toBeVisible()
  expect(await page.evaluate(() => (window as unknown as { firstTheme: string }).firstTheme)).toBe('shadow')
})

test('on a phone nothing is wider than the window, in any font and language', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 800 })
  await openKit(page)
  for (const language of ['English', 'Français']) {
    await page.getByRole('combobox', { name: 'Language' }).selectOption(language)
    for (const font of ['Inter', 'Lexend', 'OpenDyslexic', 'Atkinson Hyperlegible']) {
      await page.getByRole('combobox', { name: 'Font' }).selectOption(font)
      const width = await page.evaluate(async () => {
        await document.fonts.ready
        return document.documentElement.scrollWidth
      })
      expect(width, `${font}, ${language}`).toBe(390)
    }
  }
})

test('anyone who asked for less motion still sees that work goes on', async ({ page }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' })
  await openKit(page)
  await expect(page.locator('.btn-spinner').first()).toHaveCSS('animation-iteration-count', 'infinite')
})
