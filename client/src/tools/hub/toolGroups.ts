import { TOOL_GROUPS } from '../../data/toolGroups'
import { type AnyToolKey, TOOL_KEYS, type ToolKey } from '../../data/toolKeys'
import { isRecord } from '../../lib/record'

export const ALL_TOOL_KEYS = TOOL_KEYS

const GREEN = 'var(--accent-green)'

/** The colour of each calculator: that of its own group, wherever the operators list it. */
export const TOOL_ACCENT = {
  tfsa: GREEN,
  rrsp: GREEN,
  fhsa: GREEN,
  health: 'var(--accent-blue)',
  ...Object.fromEntries(TOOL_GROUPS.flatMap(({ keys, accent }) => keys.map((key) => [key, accent]))),
} as Record<AnyToolKey, string>

export interface ShownGroup {
  labelEn: string
  labelFr: string
  keys: readonly string[]
}

/** Reads the groups that the operators have arranged, and leaves out what is malformed; null when there are none. */
export function readRemoteGroups(answer: unknown): ShownGroup[] | null {
  const entries: unknown[] = Array.isArray(answer) ? answer : []
  const tools = entries.filter(isRecord).find(({ key }) => key === 'tools')
  const groups = (Array.isArray(tools?.sub_groups) ? tools.sub_groups : [])
    .filter(isRecord)
    .flatMap((group) => {
      const { label_en: labelEn, label_fr: labelFr, features } = group
      if (typeof labelEn !== 'string' || typeof labelFr !== 'string') return []
      const keys = (Array.isArray(features) ? features : [])
        .map((feature: unknown) => (isRecord(feature) ? feature.key : undefined))
        .filter((key) => typeof key === 'string')
      return [{ labelEn, labelFr, keys: keys.map((key) => key.replace('tool_', '')) }]
    })
  return groups.length > 0 ? groups : null
}

/** The operators' groups. Calculators that they left out are added to the group that fits best. */
export function effectiveGroups(remote: readonly ShownGroup[] | null): readonly ShownGroup[] {
  if (!remote) return TOOL_GROUPS
  const covered = new Set(remote.flatMap(({ keys }) => keys))
  const groups = remote.map((group) => ({ ...group, keys: [...group.keys] }))
  const added: ShownGroup[] = []
  for (const builtIn of TOOL_GROUPS) {
    const missing = builtIn.keys.filter((key) => !covered.has(key))
    if (missing.length === 0) continue
    const target =
      groups.find(({ labelEn }) => labelEn === builtIn.labelEn) ??
      groups.find(({ keys }) => builtIn.keys.some((key) => keys.includes(key)))
    if (target) target.keys.push(...missing)
    else added.push({ ...builtIn, keys: missing })
  }
  return [...groups, ...added]
}

/** The icon of the built-in group that most of these calculators belong to. */
export function groupIconFor(keys: readonly string[]): ToolKey | undefined {
  let best: { icon: ToolKey; count: number } | undefined
  for (const group of TOOL_GROUPS) {
    const count = group.keys.filter((key) => keys.includes(key)).length
    if (count > (best?.count ?? 0)) best = { icon: group.icon, count }
  }
  return best?.icon
}
