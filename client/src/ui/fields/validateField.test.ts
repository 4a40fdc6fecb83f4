import { expect, test } from 'vitest'
import type { FieldRule, FieldType } from './fieldRules'
import { softWarningMessage, validateField } from './validateField'

const judge = (type: FieldType, value: unknown, rule: Partial<FieldRule> = {}) => {
  const result = validateField(value, { type, allowClamp: true, ...rule })
  return result && [result.tier, result.code, result.clampedValue]
}

test.each<[FieldType, unknown, Partial<FieldRule>, unknown]>([
  ['currency', '', {}, undefined],
  ['currency', null, {}, undefined],
  ['currency', '1500', {}, undefined],
  ['currency', '-5', {}, ['flash', 'currency.negative', 0]],
  ['currency', '-5', { min: 1000 }, ['flash', 'currency.tooLow', 1000]],
  ['currency', '12.345', {}, ['silent', 'currency.normalized', '12.35']],
  ['currency', '12.50', {}, ['silent', 'currency.normalized', '12.5']],
  ['currency-signed', '-0.001', {}, ['silent', 'currency-signed.normalized', '0']],
  ['currency', '1,000', {}, ['silent', 'currency.normalized', '1000']],
  ['currency', '1 234,56', {}, ['silent', 'currency.normalized', '1234.56']],
  ['currency', 'abc', { tierOverride: 'hint' }, ['flash', 'currency.format', undefined]],
  ['currency', '-', {}, ['flash', 'currency.format', undefined]],
  ['percent-rate', '150', {}, ['flash', 'percent-rate.tooHigh', 100]],
  ['percent-rate', '150', { allowClamp: false }, ['flash', 'percent-rate.tooHigh', undefined]],
  ['percent-signed', '-20', {}, undefined],
  ['year', '1999.6', {}, ['flash', 'year.format', 2000]],
  ['year', '2200.6', {}, ['flash', 'year.tooHigh', 2200]],
  ['age', '12abc', {}, ['flash', 'age.format', 12]],
  ['age', 'abc', {}, ['flash', 'age.format', undefined]],
  ['email', 'a@b', {}, undefined],
  ['email', 'a@bcde', {}, ['hint', 'email.format', undefined]],
  ['email', 'a@b.ca', {}, undefined],
  ['email', `${'x'.repeat(250)}@b.ca`, {}, ['hint', 'email.tooLong', undefined]],
  ['ticker', 'brk.b', {}, undefined],
  ['toString' as FieldType, 'x', {}, undefined],
])('%s: %j with %j is %j', (type, value, rule, result) => expect(judge(type, value, rule)).toEqual(result))

test('messages, announcements, and a form’s own rule', () => {
  const blocked = validateField('-3', { type: 'age', tierOverride: 'block' })
  expect(blocked?.message).toEqual({ en: 'Invalid value', fr: 'Valeur invalide' })
  const clamped = validateField('150', { type: 'percent-rate', allowClamp: true })
  expect(clamped?.ariaAnnouncement).toEqual({
    en: 'Value adjusted to 100%',
    fr: 'Valeur ajustée à 100\u00a0%',
  })
  const own = { tier: 'hint', code: 'mine' } as const
  expect(
    validateField(
      '1',
      { type: 'currency', custom: (text, state) => (text === state ? own : undefined) },
      { formState: '1' },
    ),
  ).toBe(own)
})

test('an unlikely rate is allowed with a warning, also when the text has to be tidied first', () => {
  const rule: FieldRule = { type: 'percent-extended' }
  expect(judge('percent-extended', '60')).toEqual(['hint', 'percent-extended.softHigh', undefined])
  expect(['60.50', '50'].map((value) => softWarningMessage(value, rule, 'en'))).toEqual([
    'Unusually high. Check for a typo.',
    undefined,
  ])
})
