// @vitest-environment jsdom
import { render, screen } from '@testing-library/react'
import { expect, test } from 'vitest'
import { simulateDrawdown } from '../../engines/retirement/drawdown/simulateDrawdown'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { initialValues } from '../kit/form/fields'
import { readPlan } from './calculation'
import { DRAWDOWN_FORM } from './form'
import { SimpleResult } from './SimpleResult'

test.each([
  ['a large RRIF', { rrsp: '900000' }, true],
  ['pensions and a TFSA', { tfsa: '100000' }, false],
])('more money than planned comes from %s', (_, balances, isFromRrif) => {
  const form = { ...initialValues(DRAWDOWN_FORM), ...balances, annualSpend: '20000', currentAge: '65' }
  const inputs = readPlan(form, undefined, 2026)
  render(
    <LanguageProvider>
      <SimpleResult untilAge={inputs.untilAge} plan={simulateDrawdown(inputs)} isInTodaysDollars />
    </LanguageProvider>,
  )
  const sentence = screen.getByText(/more than target/).textContent
  expect(sentence?.includes('RRIF minimums')).toBe(isFromRrif)
})
