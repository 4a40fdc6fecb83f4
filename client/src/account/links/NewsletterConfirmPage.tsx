import type { NewsletterConfirmedWire } from '../../data/wire/account'
import type { LinkResult } from './linkResult'
import { BACK_TO_TALVO } from './newsletterTexts'
import { TokenPage } from './TokenPage'

const TEXT_WHEN_SUBSCRIBED = {
  en: 'This address is on the list now. Every email carries an unsubscribe link, and you can leave whenever you want.',
  fr: 'Cette adresse est maintenant sur la liste. Chaque courriel contient un lien de désabonnement, et vous pouvez partir en tout temps.',
}

const RESULTS: Record<NewsletterConfirmedWire['status'], LinkResult> = {
  confirmed: {
    kind: 'done',
    heading: { en: 'Subscription confirmed', fr: 'Inscription confirmée' },
    text: TEXT_WHEN_SUBSCRIBED,
  },
  already_confirmed: {
    kind: 'done',
    heading: { en: 'You are already subscribed', fr: 'Vous êtes déjà inscrit' },
    text: TEXT_WHEN_SUBSCRIBED,
  },
  expired: {
    kind: 'refused',
    heading: { en: 'Link expired', fr: 'Lien expiré' },
    text: {
      en: 'Confirmation links work for 3 days. Nothing was recorded. Sign up again and we’ll send you a fresh one.',
      fr: 'Les liens de confirmation restent valides 3 jours. Rien n’a été enregistré. Inscrivez-vous à nouveau et on vous en renvoie un.',
    },
  },
  invalid: {
    kind: 'refused',
    heading: { en: 'Link no longer usable', fr: 'Lien inutilisable' },
    text: {
      en: 'This link no longer works. You may already be subscribed. If you never asked for the newsletter, there is nothing to do: without a confirmation, no address is added.',
      fr: 'Ce lien ne fonctionne plus. Vous êtes peut-être déjà inscrit. Si vous n’avez jamais demandé l’infolettre, il n’y a rien à faire\u00a0: sans confirmation, aucune adresse n’est ajoutée.',
    },
  },
}

/** The page of the link that confirms a subscription to the newsletter. */
export const NewsletterConfirmPage = () => (
  <TokenPage<NewsletterConfirmedWire>
    title={{ en: 'Confirm your newsletter subscription', fr: 'Confirmer votre abonnement à l’infolettre' }}
    working={{ en: 'Confirming…', fr: 'Confirmation en cours…' }}
    path="/newsletter/confirm"
    errorContext="newsletter_confirm"
    noToken={RESULTS.invalid}
    read={({ status = 'invalid' }) => (Object.hasOwn(RESULTS, status) ? RESULTS[status] : RESULTS.invalid)}
    wayOn={BACK_TO_TALVO}
  />
)
