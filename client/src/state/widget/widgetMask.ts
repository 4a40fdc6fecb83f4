import { STORAGE_KEYS } from '../../data/storageKeys'
import { readKey, safeLocalStorage, writeKey } from '../../services/storage/browserStorage'
import { sendWindowEvent } from '../../services/windowEvents'

export const WIDGET_MASK_PREF_KEY = STORAGE_KEYS.widgetMasked
export const WIDGET_PREF_EVENT = 'talvo:widget-pref'

/** A person who locks the app gets a widget without amounts, until they choose otherwise. */
export function isWidgetMasked(appLockOn: boolean): boolean {
  const choice = readKey(safeLocalStorage(), WIDGET_MASK_PREF_KEY)
  return choice === 'true' || (choice !== 'false' && appLockOn)
}

export function setWidgetMasked(masked: boolean) {
  writeKey(safeLocalStorage(), WIDGET_MASK_PREF_KEY, String(masked))
  sendWindowEvent(WIDGET_PREF_EVENT)
}
