import type { MaintenanceNotice } from '../../data/controls'
import { bilingual } from '../../lib/bilingual'
import type { Language } from '../../lib/language'

export const MAINTENANCE_TEXTS = bilingual({
  soft: {
    en: 'Maintenance in progress — some features may be temporarily unavailable.',
    fr: 'Maintenance en cours — certaines fonctions peuvent être temporairement indisponibles.',
  },
  hardForAdmin: {
    en: 'Maintenance (hard) is ON — users are locked out. You see this as an admin.',
    fr: 'Maintenance (stricte) ACTIVE — les utilisateurs n’ont plus accès. Vous la voyez en tant qu’admin.',
  },
  backBy: { en: 'back by ', fr: 'retour prévu ' },
  inProgress: { en: 'Maintenance in progress', fr: 'Maintenance en cours' },
  heading: { en: "We'll be right back", fr: 'Nous revenons bientôt' },
  hard: {
    en: "We're performing scheduled maintenance. Service will be back shortly.",
    fr: 'Nous effectuons une maintenance planifiée. Le service sera de retour sous peu.',
  },
  estimated: { en: 'Estimated back: ', fr: 'Retour prévu\u00a0: ' },
  tryAgain: { en: 'Try again', fr: 'Réessayer' },
  signIn: { en: 'Sign in', fr: 'Se connecter' },
})

/** The operators' message. If it is missing in this language, the other one is better than nothing. */
export function operatorMessage(notice: MaintenanceNotice, language: Language): string | null {
  const { message_en: english, message_fr: french } = notice
  return (language === 'fr' ? french || english : english || french) || null
}
