import { API_BASE } from '../../data/buildSettings'
import { IS_NATIVE_CLIENT } from '../hosts/platform'

/** The phone app and the desktop shell sign in without it. */
export const CAPTCHA_UNSUPPORTED = IS_NATIVE_CLIENT
/** After this, a challenge that hasn't answered counts as failed. */
export const CAPTCHA_TIMEOUT_MS = 12_000

/** Counts how challenges end. Outside the usual client: nobody waits for it, and it says nothing of the person. */
export function reportCaptchaEvent(event: 'success' | 'error' | 'expired') {
  fetch(`${API_BASE}/telemetry/captcha`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ event }),
    keepalive: true,
  }).catch(() => {})
}
