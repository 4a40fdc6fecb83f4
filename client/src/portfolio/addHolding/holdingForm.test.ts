import { expect, test } from 'vitest'
import { shownAccountName } from '../../state/portfolio/accountName'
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

test('an account is meant by the name that a French screen gives it', () => {
  const shownName = (account: string) => shownAccountName(account, 'fr')
  expect(meantAccount('celi', ['TFSA', 'Joint'], shownName)).toBe('TFSA')
})
