import { expect, test } from 'vitest'
import { shownAccountName } from './accountName'

test.each([
  ['an imported account', 'TFSA', 'CELI'],
  ['one of two such accounts', 'RRSP - 4711', 'REER - 4711'],
  ['an account that somebody named', 'Maison - 2030', 'Maison - 2030'],
  ['an account beside another of its French name', 'FHSA', 'FHSA'],
])('on a French screen, %s: %s reads %s', (_situation, name, shown) => {
  expect(shownAccountName(name, 'fr', ['CELIAPP'])).toBe(shown)
  expect(shownAccountName(name, 'en')).toBe(name)
})
