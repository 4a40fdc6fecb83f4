import type { ToolKey } from '../../data/toolKeys'
import type { Language } from '../../lib/language'
import { TOOL_NAMES } from '../../texts/toolNames'
import { hasScreen, type OpenToolKey } from './screens'
import { TILE_TEXTS } from './tileTexts'
import { ALL_TOOL_KEYS } from './toolGroups'

export interface HubToolEntry {
  key: ToolKey
  label: string
  desc: string
}

/** The calculators that can be opened, in the hub's own order. */
export const hubToolEntries = (language: Language): readonly HubToolEntry[] =>
  ALL_TOOL_KEYS.filter(hasScreen).map((key) => {
    const [label, desc] = TILE_TEXTS[language][key]
    return { key, label, desc }
  })

/** A calculator's name as its tile has it; one without a tile has its own. */
export const toolLabel = (tool: OpenToolKey, language: Language) =>
  hubToolEntries(language).find(({ key }) => key === tool)?.label ?? TOOL_NAMES[tool][language]
