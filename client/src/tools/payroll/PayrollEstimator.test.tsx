// @vitest-environment jsdom
import { fireEvent, render, screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, test } from 'vitest'
import { setStorageIdentity } from '../../state/identity/storageIdentity'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { SharedProfileContext, useSharedProfile } from '../../state/sharedProfile/sharedProfileContext'
import { PayrollEstimator } from './PayrollEstimator'

function Page({ annualIncome = '', province = '' }) {
  const nobody = useSharedProfile()
  return (
    <SharedProfileContext value={{ ...nobody, annualIncome, province }}>
      <PayrollEstimator />
    </SharedProfileContext>
  )
}

beforeEach(() => {
  sessionStorage.clear()
  setStorageIdentity({ kind: 'guest' })
})

test('what nobody has touched follows a profile that arrives late, also at the next visit', async () => {
  const page = render(<Page />, { wrapper: LanguageProvider })
  const income = () => screen.getByLabelText<HTMLInputElement>('Annual Gross Salary')
  const province = () => screen.getByRole('combobox', { name: 'Province' }).firstChild?.textContent
  expect([income().value, province()]).toEqual(['', 'Ontario'])
  fireEvent.change(income(), { target: { value: '90000' } })
  page.rerender(<Page annualIncome="80000" province="QC" />)
  expect([income().value, province()]).toEqual(['90,000', 'Québec'])
  page.unmount()
  render(<Page annualIncome="80000" province="BC" />, { wrapper: LanguageProvider })
  await screen.findByLabelText('Annual Gross Salary')
  expect([income().value, province()]).toEqual(['90,000', 'British Columbia'])
})

test('anyone who enters only a salary is told where a pension plan and union dues go', async () => {
  render(<Page annualIncome="80000" />, { wrapper: LanguageProvider })
  const told = /^Pension plan or union dues\?/
  screen.getByText(told)
  fireEvent.click(screen.getByRole('tab', { name: 'Advanced' }))
  await waitFor(() => expect(screen.queryByText(told)).toBeNull())
})
