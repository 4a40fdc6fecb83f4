import { textHash } from '../../lib/textHash'

export interface PersonNames {
  displayName?: string
  username?: string
  email?: string
}

/** Keeps only letters, and the spaces between words. */
export const stripNameSymbols = (name: string) =>
  name
    .replace(/[_.\-+*/\\|@#0-9]+/g, ' ')
    .replace(/\s+/g, ' ')
    .trim()

/** Splits a text into characters as people count them: an accented letter or a flag is one. */
export const splitGraphemes = (text: string): string[] =>
  typeof Intl.Segmenter === 'function'
    ? Array.from(new Intl.Segmenter().segment(text), ({ segment }) => segment)
    : Array.from(text)

/**
 * The initials from the first name that has letters: those of its first and last word, or the first two letters of a
 * single word.
 */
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

/** The number of a person's colour. It is the same everywhere. */
export const avatarHueIndex = (text: string) => (text === '' ? 0 : textHash(text) % AVATAR_HUE_COUNT)
