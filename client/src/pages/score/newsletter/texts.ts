import { bilingual } from '../../../lib/bilingual'

export const NEWSLETTER_TEXTS = bilingual({
  or: { en: 'or', fr: 'ou' },
  checking: { en: 'Checking…', fr: 'Vérification…' },
  subscribed: { en: 'You’re already subscribed', fr: 'Vous êtes déjà abonné' },
  since: {
    en: (date: string) => `On the list since ${date}. Unsubscribe link in every email.`,
    fr: (date: string) => `Inscrit depuis le ${date}. Lien de désabonnement dans chaque courriel.`,
  },
  unsubscribe: {
    en: 'Unsubscribe link in every email.',
    fr: 'Lien de désabonnement dans chaque courriel.',
  },
  sent: { en: 'Check your email', fr: 'Vérifiez vos courriels' },
  sentDetail: {
    en: 'We just sent you a confirmation link. One click and you are in. Without that click, your address is not added anywhere.',
    fr: 'On vient de vous envoyer un lien de confirmation. Un clic et c’est fait. Sans ce clic, votre adresse n’est ajoutée nulle part.',
  },

  heading: { en: 'Talvo newsletter', fr: 'Infolettre Talvo' },
  terms: {
    en: 'Free · No account required · Confirm by email',
    fr: 'Gratuit · Aucun compte requis · Confirmation par courriel',
  },
  email: { en: 'Email address', fr: 'Adresse courriel' },
  sampleEmail: { en: 'you@example.com', fr: 'vous@example.com' },
  consent: {
    en: 'By clicking Subscribe, you consent to receiving the Talvo newsletter. Unsubscribe link in every email.',
    fr: 'En cliquant sur S’abonner, vous consentez à recevoir l’infolettre Talvo. Lien de désabonnement dans chaque courriel.',
  },
  subscribe: { en: 'Subscribe', fr: 'S’abonner' },
  subscribing: { en: 'Subscribing…', fr: 'Inscription…' },

  noAddress: {
    en: 'Enter an email address like you@example.com.',
    fr: 'Entrez une adresse courriel du genre vous@example.com.',
  },
  temporaryAddress: {
    en: 'This looks like a temporary address. Use your main email address.',
    fr: 'Adresse temporaire détectée. Utilisez votre adresse courriel principale.',
  },
  failed: {
    en: 'The sign-up didn’t go through. Try again.',
    fr: 'L’inscription n’a pas fonctionné. Réessayez.',
  },
})
