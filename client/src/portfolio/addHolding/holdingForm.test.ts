import { expect, test } from 'vitest'
import { meantAccount } from './holdingForm'

test.each([
  ['a space that the phone adds', 'TFSA ', 'TFSA'],
  ['capitals that the phone chooses', 'Tfsa', 'TFSA'],
  ['two accounts that differ in their capitals', 'joint', 'joint'],
  ['a new account', ' Kids ', 'Kids'],
  ['nothing but spaces', '  ', 'Standard'],
])('%s: the holding goes to the account that is meant', (_situation, typed, account) => {
  expect(meantAccount(typed, ['TFSA', 'Joint', 'joint'])).toBe(account)
})
