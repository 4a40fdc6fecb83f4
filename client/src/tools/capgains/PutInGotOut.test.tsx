// @vitest-environment jsdom
import { render, screen } from '@testing-library/react'
import { expect, test } from 'vitest'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { computeCapitalGain } from './calculation'
import { PutInGotOut } from './PutInGotOut'

test.each([
  ['ON', 'Tax to CRA'],
  ['QC', 'Tax to CRA and Revenu Québec'],
])('says who gets the tax on a gain in %s', (province, legend) => {
  const result = computeCapitalGain({
    purchasePrice: 400_000,
    improvements: 0,
    salePrice: 600_000,
    sellingCostPercent: 5,
    propertyType: 'revenue',
    rentedPercent: 100,
    income: 80_000,
    province,
  })
  render(
    <LanguageProvider>
      <PutInGotOut result={result} province={province} />
    </LanguageProvider>,
  )
  expect(screen.getByText(/^Tax to/).textContent).toBe(legend)
})
