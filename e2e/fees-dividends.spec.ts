import { holding, portfolio } from '../client/test/holdings'
import { openPortfolio } from './portfolioFixture'
import { expect, test } from './test'

const OPEN = {
  'talvo-dashboard-collapsed-v1': JSON.stringify({ dividendCalendar: false, feeAnalysis: false }),
}
const VEQT = { price: 50, dividendYield: 4.8, dividendMonths: [11, 2, 5, 8] }
const HOLDINGS = [
  holding('VEQT.TO', 100, { accountName: 'TFSA' }, VEQT),
  holding('VEQT.TO', 100, { accountName: 'RRSP' }, VEQT),
  holding('STOCK', 1000),
]

test('the fee of a fund is typed digit by digit, and counts in every account', async ({ page }) => {
  const asked: string[] = []
  page.on('request', (request) => {
    if (request.url().includes('/etf/mer/')) asked.push(request.url())
  })
  await openPortfolio(page, [portfolio('Mine', HOLDINGS)], OPEN)
  const fees = page.getByRole('figure', { name: 'Fee Analysis' })
  for (const text of ['0.12%', '$24/yr', '$3,003']) await expect(fees.getByText(text)).toBeVisible()

  const fee = fees.getByRole('spinbutton', { name: 'MER VEQT.TO (%)' })
  const stored = () =>
    page.evaluate(() =>
      JSON.parse(localStorage.finance_portfolios_v1).portfolios[0].holdings.map(
        (one: { merOverride?: number | null }) => one.merOverride ?? null,
      ),
    )
  // Passing through the field changes nothing.
  await fee.click()
  await page.keyboard.press('Tab')
  await fee.click()
  await expect(fees.getByRole('button', { name: /^Reset/ })).toHaveCount(0)

  for (const [typed, kept, left] of [
    ['0.25', 0.25, '0.25'],
    ['9', 5, '5'],
    ['0', 0, '0'],
  ] as const) {
    await fee.click()
    await fee.press('ControlOrMeta+a')
    await fee.pressSequentially(typed)
    await expect(fee).toHaveValue(typed)
    await expect(fee).toBeFocused()
    await expect.poll(stored).toEqual([kept, kept, null])
    // A fund that costs next to nothing stays hidden while its fee is typed, whatever the first digits are.
    await expect(fees.getByRole('rowheader', { name: 'STOCK' })).toHaveCount(0)
    await fee.blur()
    await expect(fee).toHaveValue(left)
  }
  await fees.getByRole('button', { name: 'Reset VEQT.TO MER to reference value' }).press('Enter')
  await expect(fee).toBeFocused()
  await expect(fee).toHaveValue('0.24')
  expect(asked).toHaveLength(1)
})

test('a month of the dividend calendar opens by mouse and by keyboard', async ({ page }) => {
  await openPortfolio(page, [portfolio('Mine', HOLDINGS)], OPEN)
  const calendar = page.getByRole('figure', { name: 'Dividend Income Calendar' })
  const upcoming = calendar.getByRole('button', { name: 'Upcoming Payments Next: Sep' })
  const columns = calendar.locator('.recharts-bar-background-rectangle')
  // The bars are drawn after the buttons around them.
  await expect(columns.first()).toBeAttached()
  await upcoming.focus()
  // A pointer that rests over the chart doesn't hide what the keys reach.
  await columns.nth(6).hover()
  await expect(calendar.locator('[data-chart-tooltip]')).toContainText('Jul')
  await page.keyboard.press('Shift+Tab')
  for (const _month of ['February', 'March']) await page.keyboard.press('ArrowRight')
  await expect(page.getByRole('status').filter({ hasText: 'Mar, Dividends $120' })).toBeAttached()
  await page.keyboard.press('Enter')
  await expect(calendar.getByRole('region', { name: 'March' })).toContainText('VEQT.TO$120')
  await page.keyboard.press('Tab')
  await expect(calendar.getByRole('button', { name: 'Close' })).toBeFocused()
  await page.keyboard.press('Enter')
  await expect(upcoming).toBeFocused()

  // A month without dividends has no bar, but its column can be pressed.
  await columns.first().click()
  await expect(calendar.getByRole('region', { name: 'January' })).toContainText('0 holdings')
})
