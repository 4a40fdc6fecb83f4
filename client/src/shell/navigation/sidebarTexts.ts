import { bilingual } from '../../lib/bilingual'

export const SIDEBAR_TEXTS = bilingual({
  sidebar: { en: 'Sidebar navigation', fr: 'Navigation latérale' },
  views: { en: 'Main views', fr: 'Vues principales' },
  subtitle: { en: 'Personal Finance', fr: 'Finances perso.' },
  lock: { en: 'Lock sidebar open', fr: 'Verrouiller la barre latérale ouverte' },
  lockHint: { en: 'Lock open', fr: 'Verrouiller ouverte' },
  unlock: {
    en: 'Unlock sidebar (auto-collapse)',
    fr: 'Déverrouiller la barre latérale (réduction automatique)',
  },
  unlockHint: { en: 'Unlock', fr: 'Déverrouiller' },
  themeIs: {
    en: (label: string) => `Theme: ${label} — click to switch`,
    fr: (label: string) => `Thème\u00a0: ${label} — cliquer pour changer`,
  },
  /** Contains the letters that the button shows, because people who use voice control say those. */
  languageIs: {
    en: 'Language: English (EN) — click to switch to Français',
    fr: 'Langue\u00a0: français (FR) — cliquer pour passer à l’anglais',
  },
  login: { en: 'Login', fr: 'Connexion' },
  backToSite: { en: 'Back to site', fr: 'Retour au site' },
})
