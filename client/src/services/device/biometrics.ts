import { isRecord } from '../../lib/record'
import { phoneBridge, type UnlockPrompt } from '../hosts/phoneBridge'
import { hasPhonePlugin } from '../hosts/platform'
import { isBiometricSettling } from './appLock'

// The phone's own prompt for a finger, a face or the device's code. None of these functions ever fails.

type BiometricAvailability = 'unsupported' | 'ready' | 'no-device-lock'
export type BiometricOutcome = 'ok' | 'cancelled' | 'lockout' | 'unavailable' | 'failed'

export async function biometricStatus(): Promise<BiometricAvailability> {
  if (!hasPhonePlugin('BiometricAuthNative')) return 'unsupported'
  try {
    return (await phoneBridge.hasScreenLock()) ? 'ready' : 'no-device-lock'
  } catch {
    return 'unsupported'
  }
}

const OUTCOMES: Record<string, BiometricOutcome> = {
  userCancel: 'cancelled',
  systemCancel: 'cancelled',
  appCancel: 'cancelled',
  biometryLockout: 'lockout',
  biometryNotAvailable: 'unavailable',
  biometryNotEnrolled: 'unavailable',
  noDeviceCredential: 'unavailable',
  passcodeNotSet: 'unavailable',
}

export function classifyBiometricError(error: unknown): BiometricOutcome {
  const code = isRecord(error) ? String(error.code) : ''
  return (Object.hasOwn(OUTCOMES, code) && OUTCOMES[code]) || 'failed'
}

let isAsking = false
let settledAt = 0

export async function authenticateBiometric(prompt: UnlockPrompt): Promise<BiometricOutcome> {
  // Without its native side, the plugin's code would call itself without end.
  if (!hasPhonePlugin('BiometricAuthNative')) return 'unavailable'
  isAsking = true
  try {
    await phoneBridge.authenticate(prompt)
    return 'ok'
  } catch (error) {
    return classifyBiometricError(error)
  } finally {
    isAsking = false
    settledAt = Date.now()
  }
}

/** Whether the app is in the background because of the prompt, and not because the person left it. */
export const isPromptInFront = () => isBiometricSettling({ verifying: isAsking, settledAt, now: Date.now() })
