import { PROVINCES } from '../../data/taxYear/provinces'

/** What an AI agent sends to a tool: it can be anything. Fields that the tool doesn't know are ignored. */
export type ToolInput = Record<string, unknown>

export const MAX_MONEY_INPUT = 10_000_000
export const MAX_BALANCE_INPUT = 100_000_000

export const PROVINCE_CODES = PROVINCES.map(({ code }) => code)

/** An error whose message becomes the tool's answer. */
export class RefusedInput extends Error {}

export function refuse(message: string): never {
  throw new RefusedInput(message)
}

interface Bounds {
  min: number
  max: number
  integer?: boolean
  whenMissing?: number
}

/** What is wrong with a number, if anything. */
export function checkNumberField(value: unknown, label: string, { min, max, integer }: Bounds) {
  if (typeof value !== 'number' || !Number.isFinite(value)) return `${label} must be a number.`
  if (integer && !Number.isInteger(value)) return `${label} must be a whole number.`
  if (value < min) return `${label} must be ${min} or more.`
  return value > max ? `${label} must be ${max} or less.` : undefined
}

export function readNumber(input: ToolInput, name: string, bounds: Bounds): number {
  const value = input[name] === undefined ? bounds.whenMissing : input[name]
  const wrong = checkNumberField(value, name, bounds)
  return wrong ? refuse(wrong) : (value as number)
}

export function readChoice<T extends string>(
  input: ToolInput,
  name: string,
  choices: readonly T[],
  whenMissing?: T,
): T {
  const value = input[name] === undefined ? whenMissing : input[name]
  return (
    choices.find((choice) => choice === value) ?? refuse(`${name} must be one of: ${choices.join(', ')}.`)
  )
}
