import { bilingual } from '../../lib/bilingual'
import type { Language } from '../../lib/language'

// Signing in with another provider happens in a window of its own, or in the person's browser.

export const SIGNIN_TEXTS = bilingual({
  pageLoadFailed: {
    en: 'The sign-in page couldn’t load. Check your connection and try again.',
    fr: 'La page de connexion n’a pas pu être chargée. Vérifiez votre connexion, puis réessayez.',
  },
  browserOpenFailed: {
    en: 'Couldn’t open your browser to sign in. Try again.',
    fr: 'Impossible d’ouvrir votre navigateur pour vous connecter. Réessayez.',
  },
  incomplete: { en: 'Sign-in didn’t complete. Try again.', fr: 'La connexion n’a pas abouti. Réessayez.' },
  pendingInWindow: {
    en: 'Signing in — check the sign-in window…',
    fr: 'Connexion en cours dans la fenêtre de connexion…',
  },
  pendingInBrowser: {
    en: 'Signing in — check your browser…',
    fr: 'Connexion en cours dans votre navigateur…',
  },
  back: { en: 'Back', fr: 'Retour' },
  cancel: { en: 'Cancel', fr: 'Annuler' },
  retry: { en: 'Try again', fr: 'Réessayer' },
  browser: { en: 'Use my browser instead', fr: 'Utiliser mon navigateur' },
})

export const PROVIDER_LABELS = { google: { en: 'Sign in with Google', fr: 'Connexion avec Google' } }

/** Why a sign-in on the phone or in the desktop shell failed. */
export function signinWindowText(reason: string, language: Language): string {
  const text = SIGNIN_TEXTS[language]
  if (reason === 'page_load_failed') return text.pageLoadFailed
  return reason === 'browser_open_failed' ? text.browserOpenFailed : text.incomplete
}

export const browserFallbackLabel = (language: Language) => SIGNIN_TEXTS[language].browser
export const signinCancelLabel = (language: Language) => SIGNIN_TEXTS[language].cancel

/** For the desktop shell's own window. */
export function signinWindowStrings(language: Language) {
  const { back, cancel, retry, browser, pageLoadFailed } = SIGNIN_TEXTS[language]
  return { back, cancel, retry, loadError: pageLoadFailed, browser }
}

const RESULT_PAGE_TEXTS = bilingual({
  title: { en: 'You’re signed in', fr: 'Connexion réussie' },
  body: { en: 'Head back to Talvo.', fr: 'Retournez dans Talvo pour continuer.' },
  failTitle: { en: 'Sign-in didn’t complete', fr: 'La connexion n’a pas abouti' },
  failBody: {
    en: 'Head back to Talvo and try again.',
    fr: 'Retournez dans Talvo pour réessayer.',
  },
})

/** For the page with which the desktop shell answers the person's own browser. */
export const browserSigninPageStrings = (language: Language) => ({ ...RESULT_PAGE_TEXTS[language] })

export const signinPendingText = (via: 'popup' | 'browser', language: Language) =>
  via === 'popup' ? SIGNIN_TEXTS[language].pendingInWindow : SIGNIN_TEXTS[language].pendingInBrowser
