import { bilingual } from '../../lib/bilingual'

/** What people are told about their session while they do something else. */
export const SESSION_TEXTS = bilingual({
  wrongCode: {
    en: 'That code didn’t match. Enter the code your app shows now.',
    fr: 'Ce code ne correspond pas. Entrez le code affiché maintenant dans votre application.',
  },
  profileFailed: {
    en: "We couldn't load your account details. You are signed in — it's the display that's missing information.",
    fr: 'Impossible de charger votre compte. Vous êtes bien connecté\u00a0: c’est l’affichage qui manque de données.',
  },
  retry: { en: 'Retry', fr: 'Réessayer' },
  otherUsername: {
    en: (given: string, chosen: string) =>
      `Your username is ${given}, because “${chosen}” isn’t available. You can change it in the settings, under “Account”.`,
    fr: (given: string, chosen: string) =>
      `Votre nom d’utilisateur est ${given}, car «\u00a0${chosen}\u00a0» n’est pas disponible. Vous pouvez le modifier dans les paramètres, sous «\u00a0Compte\u00a0».`,
  },
  deletedTitle: { en: 'Account deleted', fr: 'Compte supprimé' },
  deleted: {
    en: 'This account was deleted. What this device kept for it has been removed.',
    fr: 'Ce compte a été supprimé. Ce que cet appareil gardait pour lui a été effacé.',
  },
  suspendedTitle: { en: 'Account suspended', fr: 'Compte suspendu' },
})
