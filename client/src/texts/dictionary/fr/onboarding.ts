import type { TEXTS as ENGLISH } from '../en/onboarding'

export const TEXTS: Record<keyof typeof ENGLISH, string> = {
  'onboarding.welcome.title': 'Bienvenue sur Talvo',
  'onboarding.welcome.subtitle':
    'Outils de finances personnelles canadiens gratuits — {{calculators}} calculateurs et un suivi de portefeuille. Sans pub, sans courtage, sans engagement.',
  'onboarding.welcome.cta': 'Commencer',
  'onboarding.welcome.langSwitch': 'Switch to English',
  'onboarding.attribution.title': 'Comment avez-vous entendu parler de nous\u00a0?',
  'onboarding.attribution.optional': 'Facultatif',
  'onboarding.attribution.placeholder': 'Sélectionnez une option',
  'onboarding.attribution.google': 'Recherche Google',
  'onboarding.attribution.reddit': 'Reddit',
  'onboarding.attribution.youtube': 'YouTube',
  'onboarding.attribution.twitter': 'Twitter / X',
  'onboarding.attribution.facebook': 'Facebook',
  'onboarding.attribution.tiktok': 'TikTok',
  'onboarding.attribution.friend': 'Ami ou famille',
  'onboarding.attribution.blog': 'Blogue / article financier',
  'onboarding.attribution.appStore': 'App Store',
  'onboarding.attribution.other': 'Autre',
  'onboarding.attribution.otherPlaceholder': 'Dites-nous-en plus…',
  'onboarding.progress': 'Étape {n} de {total}',
  'onboarding.back': 'Retour',
  'onboarding.next': 'Suivant',
  'onboarding.skip': 'Passer',
}
