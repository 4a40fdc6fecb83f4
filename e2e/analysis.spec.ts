import { holding, portfolio } from '../client/test/holdings'
import { openPortfolio } from './portfolioFixture'
import { expect, test } from './test'

const BALANCED = holding(
  'VBAL',
  1000,
  { accountName: 'TFSA' },
  {
    name: 'Balanced portfolio',
    dividendYield: 3,
    sectorWeightings: { Technology: 0.3, Financials: 0.3, Government_Bonds: 0.4 },
    assetClassWeightings: { Stock: 0.6, Bond: 0.4 },
  },
)

test('what a fund holds is seen, heard under the arrow keys, and read from a table', async ({ page }) => {
  await openPortfolio(page, [portfolio('Mine', [BALANCED])])
  await page.getByRole('button', { name: 'Allocation', exact: true }).click()
  const panel = page.getByRole('figure', { name: 'Allocation' })
  await expect(panel.getByText('Technology (50.0%)')).toBeVisible()
  await expect(panel.getByText(/Bonds and commodities appear under Asset Class/)).toBeVisible()

  await panel.getByRole('tab', { name: 'Asset Class' }).click()
  const table = panel.getByRole('table', { name: 'Allocation — Asset Class' })
  await expect(table.getByRole('row')).toHaveText([
    'CategoryValue (CAD)Share',
    'Stocks$6,000.0060.0%',
    'Bonds$4,000.0040.0%',
  ])
  for (const next of [
    panel.getByRole('button', { name: 'Collapse section' }),
    panel.getByRole('application'),
  ]) {
    await page.keyboard.press('Tab')
    await expect(next).toBeFocused()
  }
  await page.keyboard.press('ArrowRight')
  await expect(page.getByRole('status').filter({ hasText: 'Bonds (40.0%), $4,000.00' })).toBeAttached()
})

test('a projection follows what is typed, however long the horizon', async ({ page }) => {
  await openPortfolio(page, [portfolio('Mine', [{ ...BALANCED, shares: 10_000, totalValue: 100_000 }])])
  await page.getByRole('button', { name: 'Projections', exact: true }).click()
  await page.getByLabel('Recurring Contribution').fill('500')
  const panel = page.getByRole('figure', { name: '30-Year Projections' })
  for (const text of ['$2.7M', '9.8x', '$280k', '+$1.4M']) {
    await expect(panel.getByText(text, { exact: true }).first()).toBeVisible()
  }
  const years = page.getByLabel('Years')
  await years.fill('3000000000')
  await expect(page.getByRole('heading', { name: '100-Year Projections' })).toBeVisible()
  await years.press('Tab')
  await expect(years).toHaveValue('100')
})
