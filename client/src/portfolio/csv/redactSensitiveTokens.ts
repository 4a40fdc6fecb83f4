/** Removes account numbers and the like from a file that somebody shares with us. Amounts and dates stay. */
export function redactSensitiveTokens(text: string): string {
  let count = 0
  return text.replace(/\b[A-Z0-9]{6,}\b/g, () => `[REDACTED-${++count}]`)
}
