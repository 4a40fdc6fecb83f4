import { STORAGE_KEYS } from '../../data/storageKeys'
import { moveItem } from '../../lib/moveItem'
import { isRecord } from '../../lib/record'
import { readJson, readKey, safeLocalStorage, writeKey } from '../../services/storage/browserStorage'

// Which columns of holdings a person sees, and in which order.

export type SortField = 'ticker' | 'price' | 'shares' | 'value' | 'costBasis' | 'yield' | 'marketCap'

export const CELL_SECTIONS = [
  { id: 'price', sortField: 'price', minWidth: 140 },
  { id: 'shares', sortField: 'shares', minWidth: 90 },
  { id: 'value', sortField: 'value', minWidth: 160 },
  { id: 'cost', sortField: 'costBasis', minWidth: 130 },
  { id: 'income', sortField: 'yield', minWidth: 140 },
  { id: 'fundamentals', sortField: 'marketCap', minWidth: 200 },
] as const satisfies readonly { id: string; sortField: SortField; minWidth: number }[]

export type SectionId = (typeof CELL_SECTIONS)[number]['id']

const CELL_SECTION_IDS: readonly SectionId[] = CELL_SECTIONS.map(({ id }) => id)

export const CELL_PRESETS = {
  compact: ['value', 'income'],
  standard: ['price', 'shares', 'value', 'income'],
  analyst: CELL_SECTION_IDS,
} satisfies Record<string, readonly SectionId[]>

export type CellPreset = keyof typeof CELL_PRESETS
export const CELL_PRESET_NAMES = Object.keys(CELL_PRESETS) as CellPreset[]
const DEFAULT_CELL_PRESET: CellPreset = 'standard'

export interface ColumnSettings {
  /** The layout that was chosen last. It keeps its name when columns are moved by hand. */
  preset: CellPreset
  visibility: Record<SectionId, boolean>
  order: SectionId[]
}

const isSectionId = (value: unknown): value is SectionId => CELL_SECTION_IDS.some((id) => id === value)
const isPreset = (value: unknown): value is CellPreset => CELL_PRESET_NAMES.some((name) => name === value)

const withMissing = (ids: readonly SectionId[]) => [...new Set([...ids, ...CELL_SECTION_IDS])]

export const presetVisibility = (preset: CellPreset) =>
  Object.fromEntries(
    CELL_SECTION_IDS.map((id) => [id, (CELL_PRESETS[preset] as readonly SectionId[]).includes(id)]),
  ) as Record<SectionId, boolean>

export const settingsOfPreset = (preset: CellPreset): ColumnSettings => ({
  preset,
  visibility: presetVisibility(preset),
  order: withMissing(CELL_PRESETS[preset]),
})

/** Which of the known columns are shown; null when the value names none. */
function readVisibility(value: unknown): Partial<Record<SectionId, boolean>> | null {
  const known = Object.entries(isRecord(value) ? value : {}).filter(
    ([id, isShown]) => isSectionId(id) && typeof isShown === 'boolean',
  )
  return known.length > 0 ? Object.fromEntries(known) : null
}

function readOrder(value: unknown): SectionId[] | null {
  const known = (Array.isArray(value) ? value : []).filter(isSectionId)
  return known.length > 0 ? withMissing(known) : null
}

export function readColumnSettings(): ColumnSettings {
  const storage = safeLocalStorage()
  const stored = readKey(storage, STORAGE_KEYS.columnPreset)
  const settings = settingsOfPreset(isPreset(stored) ? stored : DEFAULT_CELL_PRESET)
  return {
    ...settings,
    visibility: {
      ...settings.visibility,
      ...readVisibility(readJson(storage, STORAGE_KEYS.columnVisibility)),
    },
    order: readOrder(readJson(storage, STORAGE_KEYS.columnOrder)) ?? settings.order,
  }
}

export function writeColumnSettings({ preset, visibility, order }: ColumnSettings) {
  const storage = safeLocalStorage()
  writeKey(storage, STORAGE_KEYS.columnPreset, preset)
  writeKey(storage, STORAGE_KEYS.columnVisibility, JSON.stringify(visibility))
  writeKey(storage, STORAGE_KEYS.columnOrder, JSON.stringify(order))
}

export function withMovedSection(
  settings: ColumnSettings,
  moved: SectionId,
  target: SectionId,
): ColumnSettings {
  const { order } = settings
  return moved === target
    ? settings
    : { ...settings, order: moveItem(order, order.indexOf(moved), order.indexOf(target)) }
}

/** What came from the account; each of its parts may be missing or damaged. */
export function withRemoteSettings(settings: ColumnSettings, remote: unknown): ColumnSettings {
  if (!isRecord(remote)) return settings
  const { column_preset: preset, column_visibility, column_order } = remote
  const visibility = readVisibility(column_visibility)
  return {
    preset: isPreset(preset) ? preset : settings.preset,
    visibility: visibility
      ? { ...presetVisibility(DEFAULT_CELL_PRESET), ...visibility }
      : settings.visibility,
    order: readOrder(column_order) ?? settings.order,
  }
}
