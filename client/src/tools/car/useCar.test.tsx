// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { beforeEach, expect, test } from 'vitest'
import { setStorageIdentity } from '../../state/identity/storageIdentity'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { SharedProfileProvider } from '../../state/sharedProfile/SharedProfileProvider'
import { useSharedProfile } from '../../state/sharedProfile/sharedProfileContext'
import { useCar } from './useCar'

beforeEach(() => {
  localStorage.clear()
  sessionStorage.clear()
  setStorageIdentity({ kind: 'guest' })
})

const open = () =>
  renderHook(() => ({ car: useCar(), profile: useSharedProfile() }), {
    wrapper: ({ children }) => (
      <LanguageProvider>
        <SharedProfileProvider>{children}</SharedProfileProvider>
      </LanguageProvider>
    ),
  }).result

test('other calculators hear of the car for as long as it has a price and a payment', () => {
  const page = open()
  const change = (values: Parameters<typeof page.current.car.form.change>[0]) =>
    act(() => page.current.car.form.change(values))
  const published = () => {
    const { carMonthlyPayment, carLoanRate, carLoanBalance } = page.current.profile
    return [carMonthlyPayment, carLoanRate, carLoanBalance]
  }
  change({ loanVehiclePrice: '40000', leaseVehiclePrice: '40000' })
  expect(published()).toEqual([886, 6.5, 45_300])
  change({ mode: 'lease' })
  expect(published()).toEqual([572, 0, 0])
  change({ leaseDownPayment: '30000' })
  expect(published()).toEqual([0, 0, 0])
  change({ mode: 'loan' })
  expect(published()[0]).toBe(886)
  change({ loanVehiclePrice: '' })
  expect(published()).toEqual([0, 0, 0])
})

test('the other way of paying takes over the price, and the down payment with its unit', () => {
  const page = open()
  const { form } = page.current.car
  act(() => form.change({ loanVehiclePrice: '40000', loanDownPayment: '10', loanDownMode: 'pct' }))
  act(() => page.current.car.mirror())
  expect(page.current.car.form.values).toMatchObject({
    leaseVehiclePrice: '40000',
    leaseDownPayment: '10',
    leaseDownMode: 'pct',
  })
  expect(page.current.car.leaseDown.unit).toBe('pct')
  act(() => form.change({ condition: 'used' }))
  act(() => form.change({ mode: 'lease' }))
  act(() => form.change({ mode: 'loan' }))
  expect(page.current.car.form.values.condition).toBe('new')
})
