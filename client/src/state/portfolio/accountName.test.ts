/*
 * Checks both directions between account names: a stored name translated for the screen, and a
 * typed name traced back to an account that is already held.
 */
import { expect, test } from 'vitest'
import { meantAccount, shownAccountName } from './accountName'

test.each([
  ['an imported account', 'TFSA', 'CELI'],
  ['one that was typed in other letters', 'Non-registered', 'Non enregistré'],
  ['one of two such accounts', 'RRSP - 4711', 'REER - 4711'],
  ['an account that somebody named', 'Maison - 2030', 'Maison - 2030'],
  ['an account beside another of its French name', 'FHSA', 'FHSA'],
  ['an account beside another that differs in its capitals', 'RESP', 'RESP'],
])('on a French screen, %s: %s reads %s', (_situation, name, shown) => {
  // The list always holds 'CELIAPP' and 'Resp', so FHSA and RESP would clash with them in French
  // and stay as stored.
  expect(shownAccountName(name, 'fr', [name, 'CELIAPP', 'Resp'])).toBe(shown)
  expect(shownAccountName(name, 'en')).toBe(name)
})

test.each([
  ['a space that the phone adds', 'TFSA ', 'TFSA'],
  ['capitals that the phone chooses', 'Tfsa', 'TFSA'],
  ['the French name of an account', 'celi', 'TFSA'],
  ['the English name of an account', 'RRSP', 'REER'],
  ['two accounts that differ in their capitals', 'joint', 'joint'],
  ['a new account', ' Kids ', 'Kids'],
  ['nothing but spaces', '  ', 'Standard'],
])('%s: the holding goes to the account that is meant', (_situation, typed, account) => {
  // 'joint' finds itself although 'Joint' stands earlier: an exact match goes first.
  expect(meantAccount(typed, ['TFSA', 'REER', 'Joint', 'joint'])).toBe(account)
})
