/** The address that a text holds; null for any other text. iOS 16 has no `URL.canParse` to ask first. */
export function readAddress(text: string): URL | null {
  try {
    return new URL(text)
  } catch {
    return null
  }
}
