import type { ToolKey } from '../../data/toolKeys'
import type { LanguageContextValue } from '../../state/language/LanguageProvider'
import { TOOL_NAMES } from '../../texts/toolNames'
import { hasScreen, type OpenToolKey } from './screens'
import { TILE_TEXTS } from './tileTexts'
import { ALL_TOOL_KEYS } from './toolGroups'

export interface HubToolEntry {
  key: ToolKey
  label: string
  desc: string
}

type Words = Pick<LanguageContextValue, 'language' | 't'>

/** The calculators that can be opened, in the hub's own order. */
export const hubToolEntries = ({ language, t }: Words): readonly HubToolEntry[] =>
  ALL_TOOL_KEYS.filter(hasScreen).map((key) => ({
    key,
    label: t(`tools.${key}`),
    desc: TILE_TEXTS[language][key],
  }))

/** A calculator's name as its tile has it; one without a tile has its own. */
export const toolLabel = (tool: OpenToolKey, words: Words) =>
  hubToolEntries(words).find(({ key }) => key === tool)?.label ?? TOOL_NAMES[tool][words.language]
