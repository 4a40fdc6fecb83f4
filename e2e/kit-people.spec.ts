import { expect, isUncovered, test } from './test'

test('what a person enters is remembered once they agree, and forgotten when they no longer do', async ({
  page,
}) => {
  const income = page.getByLabel('Yearly income')
  const banner = page.getByRole('region', { name: 'Data preferences' })
  const enterAndReload = async () => {
    await income.fill('85000')
    await page.reload()
  }
  await page.goto('/kit')
  await banner.getByRole('button', { name: 'Reject all' }).click()
  await expect(banner).toBeHidden()
  await enterAndReload()
  await expect(income).toHaveValue('')
  await expect(banner).toBeHidden()

  await page.setViewportSize({ width: 390, height: 664 })
  await page.goto('/cookies')
  const change = page.getByRole('button', { name: 'Change my choices' })
  await change.evaluate((element) => element.scrollIntoView({ block: 'center' }))
  await change.click()
  await expect(page.getByRole('switch', { name: 'Preferences' })).toBeFocused()
  await page.keyboard.press('Space')
  const save = page.getByRole('button', { name: 'Save my choices' })
  await expect(save).toBeInViewport({ ratio: 1 })
  await save.click()
  await expect(page.getByText('Current choice: Necessary + Preferences.')).toBeVisible()
  await page.goto('/kit')
  await enterAndReload()
  await expect(income).toHaveValue('85,000')

  await page.evaluate(() => localStorage.setItem('tool_guest_mortgage', '{}'))
  await page.getByRole('button', { name: 'Change my choices' }).click()
  await page.getByRole('switch', { name: 'Preferences' }).click()
  await page.getByRole('button', { name: 'Save my choices' }).click()
  expect(
    await page.evaluate(() => Object.keys(localStorage).filter((key) => /^tool_|profile/.test(key))),
  ).toEqual([])
})

test('on a phone, the card about cookies covers neither the switches on their own page nor "Save"', async ({
  page,
}) => {
  await page.setViewportSize({ width: 390, height: 664 })
  await page.goto('/cookies')
  await expect(page.getByRole('region', { name: 'Data preferences' })).toBeVisible()
  await page.getByRole('button', { name: 'Change my choices' }).press('Enter')
  for (const [role, name] of [
    ['button', 'Save my choices'],
    ['switch', 'Preferences'],
  ] as const)
    await expect.poll(() => page.getByRole(role, { name }).evaluate(isUncovered)).toBe(true)
})

test('the gate of the phone app lets nobody past without an answer', async ({ page }) => {
  await page.goto('/kit')
  await page.getByRole('button', { name: 'Ask as a gate' }).click()
  const gate = page.getByRole('dialog', { name: 'Data preferences' })
  await expect(gate.getByRole('heading')).toBeFocused()
  await page.keyboard.press('Escape')
  for (let i = 0; i < 6; i++) {
    await page.keyboard.press('Tab')
    expect(await gate.evaluate((card) => card.contains(document.activeElement))).toBe(true)
  }
  await gate.getByRole('button', { name: 'Choose' }).click()
  await gate.getByRole('button', { name: 'Back' }).click()
  await expect(gate.getByRole('button', { name: 'Choose' })).toBeFocused()
  await gate.getByRole('button', { name: 'Accept all' }).click()
  await expect(gate).toBeHidden()
  await page.getByLabel('Yearly income').fill('1')
})
