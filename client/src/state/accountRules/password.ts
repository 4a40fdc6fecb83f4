export const MIN_PASSWORD_LENGTH = 8

/** In the order of the list under the field. */
export const PASSWORD_RULES = [
  { id: 'length', test: (password: string) => password.length >= MIN_PASSWORD_LENGTH },
  { id: 'lower', test: (password: string) => /[a-z]/.test(password) },
  { id: 'upper', test: (password: string) => /[A-Z]/.test(password) },
  { id: 'digit', test: (password: string) => /[0-9]/.test(password) },
] as const

export type PasswordRule = (typeof PASSWORD_RULES)[number]['id']

/** From 0 for no password to 4. Only the length counts, because it is what makes guessing hard. */
export type PasswordStrength = 0 | 1 | 2 | 3 | 4

export function passwordStrength(password: string): PasswordStrength {
  if (!password) return 0
  if (password.length < MIN_PASSWORD_LENGTH) return 1
  if (password.length < 12) return 2
  return password.length < 16 ? 3 : 4
}

export function evaluatePassword(password: string) {
  const rules = PASSWORD_RULES.map(({ id, test }) => ({ id, met: test(password) }))
  return { rules, allMet: rules.every(({ met }) => met), strength: passwordStrength(password) }
}

export const PASSWORD_STRENGTH_COLORS = { 1: '#f87171', 2: '#fb923c', 3: '#facc15', 4: '#22c55e' } as const

/** The colour of the meter. A theme can have its own. */
export const passwordMeterColor = (level: Exclude<PasswordStrength, 0>) =>
  `var(--pw-meter-${level}, ${PASSWORD_STRENGTH_COLORS[level]})`
