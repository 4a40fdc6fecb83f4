// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react'
import { beforeEach, expect, test } from 'vitest'
import { setStorageIdentity } from '../../../state/identity/storageIdentity'
import { LanguageProvider } from '../../../state/language/LanguageProvider'
import { writeToolSession } from '../../../state/toolStorage/toolStorage'
import { choice, entry } from './fields'
import { UnitInput } from './UnitInput'
import { UNIT_RULES } from './unitRules'
import { parseFieldNumber } from './unitValue'
import { useToolForm } from './useToolForm'
import { useUnitValue } from './useUnitValue'

const FORM = { price: entry(), down: entry(), mode: choice(['amt', 'pct'], 'pct') }

function DownPayment() {
  const form = useToolForm('mortgage', FORM)
  const { price, down, mode } = form.values
  const unitValue = useUnitValue(form, { value: 'down', unit: 'mode' }, parseFieldNumber(price))
  return (
    <>
      <UnitInput unitValue={unitValue} validationRule={UNIT_RULES[unitValue.unit]} ariaLabel="Down payment" />
      <output>{`${down} ${mode}`}</output>
    </>
  )
}

beforeEach(() => {
  sessionStorage.clear()
  setStorageIdentity({ kind: 'guest' })
})

test.each([
  ['without a price', '', '145000', 'amt'],
  ['that is no whole percent', '500000', '145049', 'amt'],
  ['above the price', '100000', '145049', 'amt'],
  ['typed in percent', '500000', '29.0098', 'pct'],
])('a field that shows the other unit is passed through: a down payment %s stays', (_, price, down, mode) => {
  writeToolSession('mortgage', { price, down, mode })
  render(<DownPayment />, { wrapper: LanguageProvider })
  fireEvent.click(screen.getByRole('button', { name: /Switch to/ }))
  const field = screen.getByLabelText('Down payment')
  fireEvent.focus(field)
  fireEvent.blur(field)
  expect(screen.getByRole('status').textContent).toBe(`${down} ${mode}`)

  // What is typed there is tidied as anywhere.
  fireEvent.change(field, { target: { value: '020.00' } })
  fireEvent.blur(field)
  expect(screen.getByRole('status').textContent).toBe(`20 ${mode === 'amt' ? 'pct' : 'amt'}`)
})

test('an impossible share is corrected before it is shown in dollars', () => {
  writeToolSession('mortgage', { price: '500000', down: '', mode: 'pct' })
  render(<DownPayment />, { wrapper: LanguageProvider })
  const field = () => screen.getByLabelText<HTMLInputElement>('Down payment')
  field().focus()
  fireEvent.change(field(), { target: { value: '2000' } })
  fireEvent.click(screen.getByRole('button', { name: /Switch to/ }))
  expect(screen.getByText('100 pct')).toBeTruthy()
  expect(field().value).toBe('500,000')
})
