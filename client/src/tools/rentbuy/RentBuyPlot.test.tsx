// @vitest-environment jsdom
import { render, screen } from '@testing-library/react'
import { expect, test } from 'vitest'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { initialValues } from '../kit/form/fields'
import { computeRentVsBuy } from './calculation'
import { RENTBUY_FORM, rentBuyInput } from './form'
import { RentBuyPlot } from './RentBuyPlot'

test('a screen reader gets every year of a long comparison', () => {
  const values = { homePrice: '500000', downAmt: '100000', monthlyRent: '2000', amortization: '50' }
  const person = { annualIncome: '', province: 'ON', sharedReturnRate: '', sharedInflationRate: '' }
  const input = rentBuyInput({ ...initialValues(RENTBUY_FORM), ...values }, person, '')
  const toggle = {
    hidden: new Set<string>(),
    isHidden: () => false,
    toggle: () => {},
    seriesProps: () => ({}),
  }
  render(<RentBuyPlot input={input} result={computeRentVsBuy(input)} isAreas={false} toggle={toggle} />, {
    wrapper: LanguageProvider,
  })
  // The names of the columns, today, and 50 years.
  expect(screen.getAllByRole('row')).toHaveLength(52)
})
