import type { Language } from '../../lib/language'
import { FIELD_RULES, type FieldRule, type ValidationResult } from './fieldRules'
import { adjustedValueAnnouncement, validationMessage } from './messages'

const DECIMAL_FORMAT_RE = /^-?\d*\.?\d*$/
const INTEGER_FORMAT_RE = /^-?\d+$/
const EMAIL_FORMAT_RE = /^[^\s@<>()"]+@[^\s@<>()"]+\.[^\s@<>()"]{2,}$/
const TICKER_FORMAT_RE = /^[A-Z0-9.-]{1,8}$/

/** Results that are warnings, not errors. */
const SOFT_WARNING_CODES = new Set(['percent-extended.softHigh'])
const SOFT_HIGH_PERCENT = 50

export const isSoftWarning = (result: ValidationResult | undefined) =>
  result !== undefined && SOFT_WARNING_CODES.has(result.code)

function normalizeNumberText(given: string, allowDecimalComma: boolean): string {
  const text = given.replace(/\s/g, '')
  if (text.includes('.')) return text.replaceAll(',', '')
  const decimals = allowDecimalComma ? /^(-?[\d,]*),(\d{1,2})$/.exec(text) : null
  return decimals ? `${decimals[1]?.replaceAll(',', '')}.${decimals[2]}` : text.replaceAll(',', '')
}

function ruleViolation(rule: FieldRule, reason: string, bound: number): ValidationResult {
  const tier = rule.tierOverride ?? FIELD_RULES[rule.type].tier
  const code = `${rule.type}.${reason}`
  return {
    tier,
    code,
    ...(rule.allowClamp &&
      tier === 'flash' && {
        clampedValue: bound,
        ariaAnnouncement: adjustedValueAnnouncement(bound, rule.type),
      }),
    ...((tier === 'hint' || tier === 'block') && { message: validationMessage(code, bound) }),
  }
}

/** Writes a number with no more decimals than it needs, or than its type allows. 0 gets no minus sign. */
function tidyNumber(text: string, decimals: number | undefined): string {
  const hasDecimals = decimals !== undefined && text.includes('.')
  const tidy = hasDecimals
    ? Number(text)
        .toFixed(decimals)
        .replace(/\.?0+$/, '')
    : text
  return Number(tidy) === 0 && /^-|^$/.test(tidy) ? '0' : tidy
}

function checkNumber(given: string, rule: FieldRule, allowNegative: boolean): ValidationResult | undefined {
  if (given === '') return undefined
  const type = FIELD_RULES[rule.type]
  const text = normalizeNumberText(given, true)
  const value = Number.parseFloat(text)
  if (!DECIMAL_FORMAT_RE.test(text) || Number.isNaN(value))
    return { tier: 'flash', code: `${rule.type}.format` }
  const min = rule.min ?? type.min
  const max = rule.max ?? type.max
  if (value < 0 && !allowNegative) {
    return ruleViolation(rule, min > 0 ? 'tooLow' : 'negative', Math.max(0, min))
  }
  if (value < min) return ruleViolation(rule, 'tooLow', min)
  if (value > max) return ruleViolation(rule, 'tooHigh', max)
  const tidy = tidyNumber(text, type.decimals)
  return tidy === given ? undefined : { tier: 'silent', code: `${rule.type}.normalized`, clampedValue: tidy }
}

function checkWholeNumber(given: string, rule: FieldRule): ValidationResult | undefined {
  if (given === '') return undefined
  const text = normalizeNumberText(given, false)
  if (INTEGER_FORMAT_RE.test(text)) return checkNumber(text, rule, false)
  // A text that can be read becomes the nearest whole number, or the nearest bound.
  const whole = Math.floor(Number.parseFloat(text) + 0.5) || 0
  const isReadable = Number.isFinite(Number.parseFloat(text))
  const tier = rule.tierOverride ?? FIELD_RULES[rule.type].tier
  if (!isReadable) return { tier, code: `${rule.type}.format` }
  const outOfBounds = checkNumber(String(whole), rule, false)
  return outOfBounds?.tier === 'flash' ? outOfBounds : ruleViolation(rule, 'format', whole)
}

const hint = (code: string, bound: number): ValidationResult => ({
  tier: 'hint',
  code,
  message: validationMessage(code, bound),
})

type Check = (
  text: string,
  rule: FieldRule,
  bounds: { min: number; max: number },
) => ValidationResult | undefined

const unsigned: Check = (text, rule) => checkNumber(text, rule, false)
const signed: Check = (text, rule) => checkNumber(text, rule, true)

const FIELD_TYPE_CHECKS: Record<FieldRule['type'], Check> = {
  currency: unsigned,
  'currency-signed': signed,
  'percent-rate': unsigned,
  'percent-extended': (text, rule) =>
    checkNumber(text, rule, false) ??
    (Number(text) > SOFT_HIGH_PERCENT ? hint('percent-extended.softHigh', SOFT_HIGH_PERCENT) : undefined),
  'percent-signed': signed,
  year: checkWholeNumber,
  age: checkWholeNumber,
  'age-working': checkWholeNumber,
  'years-count': checkWholeNumber,
  count: checkWholeNumber,
  email: (text, _rule, { min, max }) => {
    if (text.length > max) return hint('email.tooLong', max)
    return text.length < min || EMAIL_FORMAT_RE.test(text) ? undefined : hint('email.format', max)
  },
  password: (text, _rule, { min }) => (text.length < min ? hint('password.tooShort', min) : undefined),
  'display-name': (text, _rule, { min, max }) => {
    if (text.length < min) return hint('display-name.tooShort', min)
    return text.length > max ? hint('display-name.tooLong', max) : undefined
  },
  ticker: (text, _rule, { max }) =>
    text.length > max || !TICKER_FORMAT_RE.test(text.toUpperCase()) ? hint('ticker.format', max) : undefined,
}

/** Checks the text of a field. Returns undefined when it is valid. */
export function validateField(
  value: unknown,
  rule: FieldRule,
  { formState }: { formState?: unknown } = {},
): ValidationResult | undefined {
  const text = value == null ? '' : String(value as string | number)
  const own = rule.custom?.(text, formState)
  if (own) return own
  if (text === '' || !Object.hasOwn(FIELD_RULES, rule.type)) return undefined
  const { min, max } = FIELD_RULES[rule.type]
  return FIELD_TYPE_CHECKS[rule.type](text, rule, { min: rule.min ?? min, max: rule.max ?? max })
}

/** The warning beside a value that is possible but unlikely. */
export function softWarningMessage(
  value: unknown,
  rule: FieldRule | undefined,
  language: Language,
): string | undefined {
  if (!rule) return undefined
  let result = validateField(value, rule)
  if (result?.tier === 'silent' && result.clampedValue !== undefined)
    result = validateField(result.clampedValue, rule)
  return isSoftWarning(result) ? result?.message?.[language] : undefined
}
