import { STORAGE_KEYS } from '../../data/storageKeys'
import type { ToolKey } from '../../data/toolKeys'
import { moveItem } from '../../lib/moveItem'
import { readJson, readKey, safeLocalStorage, writeKey } from '../../services/storage/browserStorage'
import { ALL_TOOL_KEYS } from './toolGroups'

export function loadToolOrder(): readonly ToolKey[] {
  const stored = readJson(safeLocalStorage(), STORAGE_KEYS.hubOrder)
  const isWhole =
    Array.isArray(stored) &&
    stored.length === ALL_TOOL_KEYS.length &&
    ALL_TOOL_KEYS.every((key) => stored.includes(key))
  return isWhole ? (stored as ToolKey[]) : ALL_TOOL_KEYS
}

export const saveToolOrder = (order: readonly ToolKey[]) =>
  writeKey(safeLocalStorage(), STORAGE_KEYS.hubOrder, JSON.stringify(order))

export const withMovedTool = (order: readonly ToolKey[], moved: ToolKey, target: ToolKey) =>
  moveItem(order, order.indexOf(moved), order.indexOf(target))

export type HubView = 'space' | 'compact'

export const loadHubView = (): HubView =>
  readKey(safeLocalStorage(), STORAGE_KEYS.hubView) === 'compact' ? 'compact' : 'space'

export const saveHubView = (view: HubView) => writeKey(safeLocalStorage(), STORAGE_KEYS.hubView, view)
