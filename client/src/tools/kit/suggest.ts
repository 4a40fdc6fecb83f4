import type { AnyToolKey } from '../../data/toolKeys'
import { TOOL_NAMES, toolWithArticle } from '../../texts/toolNames'

type Suggested = string | number | null | undefined

/** Whether a known value is worth offering: there is one, and the field holds another. */
export function shouldSuggest(suggested: Suggested, current: Suggested): boolean {
  const offer = String(suggested ?? '').trim()
  return offer !== '' && offer !== String(current ?? '').trim()
}

export const toolImportLabel = (tool: AnyToolKey, fr: boolean) =>
  fr ? `Depuis ${toolWithArticle(tool, 'fr')}` : `From ${TOOL_NAMES[tool].en}`
