// What differs between one build and another. Everything here is public: it ends up in the page.
const given = import.meta.env as Record<string, string | undefined>

const pageOrigin = typeof location === 'undefined' ? 'http://127.0.0.1:4100' : location.origin

const setting = (name: string, whenAbsent = '') => given[`TALVO_PUBLIC_${name}`] || whenAbsent

/** Whatever is appended to an address begins with a slash, so the address itself must not end with one. */
const withoutSlash = (address: string) => address.replace(/\/+$/, '')

export const APP_VERSION = setting('APP_VERSION', '0.0.0')

/** Every path of the backend is appended to this one. A local run serves it from the page's own address. */
export const API_BASE = `${withoutSlash(setting('API_ORIGIN', pageOrigin))}/api`

/** Absolute links point here, whatever host shows the page. */
export const PUBLIC_SITE_ORIGIN = withoutSlash(setting('SITE_ORIGIN', pageOrigin))

/** As people type it. */
export const SITE_NAME = PUBLIC_SITE_ORIGIN.replace(/^\w+:\/\//, '')

/** Where the files of the phone and desktop applications can be downloaded. */
export const DOWNLOAD_BASE_URL = withoutSlash(setting('DOWNLOAD_BASE_URL', `${PUBLIC_SITE_ORIGIN}/downloads`))

/** Without an address there is no sign-in service, and everyone is a guest. A path belongs to the page's own site. */
export const AUTH_SERVICE = {
  url: setting('AUTH_URL').replace(/^\//, `${pageOrigin}/`),
  publicKey: setting('AUTH_KEY'),
}

/** Without a key nothing is measured. */
export const ANALYTICS = { key: setting('ANALYTICS_KEY'), host: setting('ANALYTICS_HOST') }

/** Without a key nobody is challenged. */
export const CAPTCHA_SITE_KEY = setting('CAPTCHA_SITE_KEY')
export const CAPTCHA_SCRIPT = setting(
  'CAPTCHA_SCRIPT',
  'https://challenges.cloudflare.com/turnstile/v0/api.js',
)

/** The service that receives the portfolio assistant's questions, together with what the person holds. */
const AI_SERVICE_HOST = setting('AI_HOST', 'ai.example.com')

/** Whose service that is, in which country, at which address: what people agree to before their first question. */
export const AI_DESTINATION_LABEL = setting('AI_DESTINATION_LABEL', `NVIDIA NIM (USA — ${AI_SERVICE_HOST})`)

/** Where operators approve the figures of the law: the panel of the live site links there. */
export const DEV_ADMIN_URL = setting('DEV_ADMIN_URL')

export const CONTACT = {
  support: setting('SUPPORT_EMAIL', 'support@example.com'),
  legal: setting('LEGAL_EMAIL', 'legal@example.com'),
  privacy: setting('PRIVACY_EMAIL', 'privacy@example.com'),
}

/** The person who is responsible for protecting personal information. Quebec's law wants their name to be public. */
export const PRIVACY_OFFICER_NAME = setting('PRIVACY_OFFICER_NAME')

/** The coding assistant to which the operators hand their findings, and where it finds a copy of Talvo's code. */
export const CODING_ASSISTANT_NAME = setting('CODING_ASSISTANT_NAME', 'Dev Assistant')
export const WORKING_COPY_PATH = setting('WORKING_COPY_PATH', '~/talvo')
