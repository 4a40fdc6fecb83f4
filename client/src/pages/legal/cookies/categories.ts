import type { Bilingual } from '../../../lib/bilingual'
import type { CookieCategory, StorageKind } from './catalogue/row'

interface Category {
  label: Bilingual
  color: string
  note: Bilingual
}

/** In the order of the page. */
export const COOKIE_CATEGORIES: Readonly<Record<CookieCategory, Category>> = {
  necessary: {
    label: { en: 'Necessary', fr: 'Nécessaire' },
    color: 'var(--text-secondary)',
    note: {
      en: 'Always on. Required for basic functionality.',
      fr: 'Toujours actif. Requis pour le fonctionnement de base.',
    },
  },
  preferences: {
    label: { en: 'Preferences', fr: 'Préférences' },
    color: 'var(--accent-blue)',
    note: {
      en: 'Optional. Enables tool input autosave, UI state memory and the “Last used” mark when you sign in.',
      fr: 'Facultatif. Active la sauvegarde automatique des saisies d’outils, la mémorisation de l’état de l’interface et le rappel de votre dernière façon de vous connecter.',
    },
  },
  analytics: {
    label: { en: 'Analytics', fr: 'Statistiques' },
    color: 'var(--accent-green)',
    note: {
      en: 'Optional. Usage statistics via PostHog, linked to your account when you’re signed in. Amounts are hidden, ticker symbols aren’t.',
      fr: 'Facultatif. Statistiques d’utilisation via PostHog, liées à votre compte quand votre session est ouverte. Les montants sont masqués, pas les symboles boursiers.',
    },
  },
}

export const STORAGE_KINDS: Readonly<Record<StorageKind, Bilingual>> = {
  cookie: { en: 'Cookie', fr: 'Témoin' },
  localStorage: { en: 'localStorage', fr: 'localStorage' },
  sessionStorage: { en: 'sessionStorage', fr: 'sessionStorage' },
  memory: { en: 'In memory only', fr: 'En mémoire seulement' },
}
