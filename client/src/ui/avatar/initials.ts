export interface PersonNames {
  displayName?: string
  username?: string
  email?: string
}

/** Only letters and the spaces between words. */
export const stripNameSymbols = (name: string) =>
  name
    .replace(/[_.\-+*/\\|@#0-9]+/g, ' ')
    .replace(/\s+/g, ' ')
    .trim()

/** Characters as a person counts them: an accented letter or a flag is one. */
export const splitGraphemes = (text: string): string[] =>
  typeof Intl.Segmenter === 'function'
    ? Array.from(new Intl.Segmenter().segment(text), ({ segment }) => segment)
    : Array.from(text)

/** Of the first name that has letters: those of its first and last word, or the first two of a single word. */
export function initialsFor({ displayName, username, email }: PersonNames, most = 2): string {
  for (const name of [displayName, username, email?.split('@')[0]]) {
    const words = stripNameSymbols(name ?? '').split(' ')
    const [first = '', last = ''] = [words[0], words.at(-1)]
    const letters =
      words.length > 1
        ? [first, last].flatMap((word) => splitGraphemes(word).slice(0, 1))
        : splitGraphemes(first)
    const initials = letters.slice(0, Math.min(2, most)).join('').toLocaleUpperCase()
    if (initials) return initials
  }
  return ''
}

export const AVATAR_HUE_COUNT = 8

/** The same colour for the same person everywhere: FNV-1a over 32 bits. */
export function avatarHueIndex(text: string): number {
  if (text === '') return 0
  let hash = 0x811c9dc5
  for (let i = 0; i < text.length; i++) hash = Math.imul(hash ^ text.charCodeAt(i), 0x01000193)
  return (hash >>> 0) % AVATAR_HUE_COUNT
}
