// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react'
import { type ReactNode, useEffect } from 'react'
import { beforeEach, expect, test } from 'vitest'
import { setStorageIdentity } from '../../state/identity/storageIdentity'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { loadTexts } from '../../state/language/loadedTexts'
import { SharedProfileProvider } from '../../state/sharedProfile/SharedProfileProvider'
import { useSharedProfile } from '../../state/sharedProfile/sharedProfileContext'
import { DebtPayoffPlanner } from './DebtPayoffPlanner'

beforeEach(async () => {
  localStorage.clear()
  sessionStorage.clear()
  setStorageIdentity({ kind: 'guest' })
  await Promise.all([loadTexts('en', 'debt'), loadTexts('en', 'car')])
})

function LeasedCar({ children }: { children: ReactNode }) {
  const { carMonthlyPayment, setCarMonthlyPayment, monthlyDebtPayments } = useSharedProfile()
  useEffect(() => setCarMonthlyPayment(412), [setCarMonthlyPayment])
  return (
    <>
      <output>{monthlyDebtPayments}</output>
      {carMonthlyPayment > 0 && children}
    </>
  )
}

test('a leased car joins the list, which asks for what a lease doesn’t tell', () => {
  render(
    <LanguageProvider>
      <SharedProfileProvider>
        <LeasedCar>
          <DebtPayoffPlanner />
        </LeasedCar>
      </SharedProfileProvider>
    </LanguageProvider>,
  )
  const payments = () => document.querySelector('output')?.textContent
  const offer = () => screen.getByText(/^Car payment detected/).closest('.suggestion')
  // The list begins with a car loan, which the payment would belong to.
  expect(offer()?.textContent).toContain('«Car Loan»')
  fireEvent.click(screen.getByRole('button', { name: 'Remove Car Loan' }))
  expect([payments(), offer()?.getAttribute('data-gone')]).toEqual(['0', 'false'])

  fireEvent.click(screen.getByRole('button', { name: 'Add to debts' }))
  expect([payments(), offer()?.getAttribute('data-gone')]).toEqual(['412', 'true'])
  expect(screen.getAllByText('Unknown from your car import — add it')).toHaveLength(2)
  fireEvent.change(screen.getAllByLabelText('Balance')[1] as HTMLElement, { target: { value: '9000' } })
  expect(screen.getAllByText('Unknown from your car import — add it')).toHaveLength(1)
})

test('a card pays what the bank asks for, not what the loan before it paid', () => {
  render(<DebtPayoffPlanner />, { wrapper: LanguageProvider })
  const minimum = () => screen.getAllByLabelText<HTMLInputElement>('Min Payment')[1] as HTMLInputElement
  const turnInto = (from: string, to: RegExp) => {
    fireEvent.click(screen.getAllByRole('button', { name: from }).at(-1) as HTMLElement)
    fireEvent.click(screen.getByRole('option', { name: to }))
  }
  fireEvent.change(screen.getAllByLabelText('Balance')[1] as HTMLElement, { target: { value: '5000' } })
  fireEvent.change(minimum(), { target: { value: '300' } })
  turnInto('Loan', /^Credit card/)
  expect([minimum().value, minimum().placeholder]).toEqual(['', '37'])
  fireEvent.change(minimum(), { target: { value: '200' } })
  turnInto('Credit', /^Loan/)
  expect(minimum().value).toBe('200')
})
