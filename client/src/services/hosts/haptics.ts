import { STORAGE_KEYS } from '../../data/storageKeys'
import { readKey, safeLocalStorage, writeKey } from '../storage/browserStorage'
import { type HapticPattern, phoneBridge } from './phoneBridge'
import { hasPhonePlugin } from './platform'

const PATTERNS = {
  'toggle-on': { impact: 'Light' },
  'toggle-off': { impact: 'Light' },
  // A gesture reaches the point from which it takes effect, or goes back before it.
  commit: { impact: 'Medium' },
  uncommit: { impact: 'Light' },
  confirm: { notification: 'Success' },
  tick: 'selection',
  reject: { notification: 'Error' },
  // A control that is held down begins to repeat; then each repetition.
  hold: { impact: 'Medium' },
  'step-frequent': 'selection',
  // A dragged item is picked up, passes a neighbour, and is dropped.
  lift: { impact: 'Medium' },
  step: 'selection',
  settle: { impact: 'Light' },
} satisfies Record<string, HapticPattern>

export type HapticVerb = keyof typeof PATTERNS

/** On unless the person switched it off. */
export const isHapticsEnabled = () => readKey(safeLocalStorage(), STORAGE_KEYS.hapticsEnabled) !== 'false'

export function setHapticsEnabled(on: boolean) {
  writeKey(safeLocalStorage(), STORAGE_KEYS.hapticsEnabled, String(on))
}

export const hapticsAvailable = () => hasPhonePlugin('Haptics')

/** Gives a short vibration in the phone app. Elsewhere nothing happens, and it never fails. */
export function haptic(verb: HapticVerb) {
  if (hapticsAvailable() && isHapticsEnabled()) phoneBridge.playHaptic(PATTERNS[verb]).catch(() => {})
}
