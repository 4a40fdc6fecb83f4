import { parseFindingText } from '../../../data/wire/admin/findingText'

/** Whole characters: half an emoji would be a question mark. */
export function cutText(text: string, most: number) {
  const characters = Array.from(text)
  return characters.length > most ? `${characters.slice(0, most).join('')}…` : text
}

/** What happened; the whole text if that part can't be found. */
export const findingSummary = (text: string) => parseFindingText(text).what ?? text
