import { API_BASE, CAPTCHA_SCRIPT, CAPTCHA_SITE_KEY } from '../../data/buildSettings'
import { IS_NATIVE_CLIENT } from '../hosts/platform'

/** The phone app and the desktop shell sign in without it, and so does everybody where no key is set. */
export const CAPTCHA_UNSUPPORTED = IS_NATIVE_CLIENT || !CAPTCHA_SITE_KEY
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

interface WidgetOptions {
  sitekey: string
  /** Stays out of sight unless it needs the person. */
  appearance: 'interaction-only'
  retry: 'auto'
  callback: (token: string) => void
  'error-callback': () => void
  'expired-callback': () => void
}

/** The vendor's script, as far as it is used here. */
interface Challenge {
  render: (container: HTMLElement, options: WidgetOptions) => string
  reset: (widget: string) => void
  remove: (widget: string) => void
}

const SCRIPT_ID = 'cf-ts-script'
const LOADED_CALLBACK = '_turnstileOnLoad'

const page = globalThis as { turnstile?: Challenge; [LOADED_CALLBACK]?: () => void }

let loading: Promise<Challenge> | null = null

const load = () =>
  new Promise<Challenge>((resolve, reject) => {
    page[LOADED_CALLBACK] = () => {
      if (page.turnstile) resolve(page.turnstile)
    }
    const script = document.createElement('script')
    script.id = SCRIPT_ID
    script.async = true
    script.src = `${CAPTCHA_SCRIPT}?onload=${LOADED_CALLBACK}&render=explicit`
    script.onerror = () => {
      script.remove()
      loading = null
      reject(new Error('The bot challenge failed to load'))
    }
    document.head.append(script)
  })

/** One script serves all forms. `anew` is for one that never answered. */
export function loadChallenge({ anew = false } = {}): Promise<Challenge> {
  if (page.turnstile) return Promise.resolve(page.turnstile)
  if (anew) {
    document.getElementById(SCRIPT_ID)?.remove()
    loading = null
  }
  loading ??= load()
  return loading
}
