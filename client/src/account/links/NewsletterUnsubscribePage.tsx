import { CONTACT } from '../../data/buildSettings'
import type { NewsletterLeftWire } from '../../data/wire/account'
import type { LinkResult } from './linkResult'
import { BACK_TO_TALVO } from './newsletterTexts'
import { TokenPage } from './TokenPage'

const doneResult = (email?: string): LinkResult => ({
  kind: 'done',
  heading: { en: 'You are unsubscribed', fr: 'C’est fait' },
  text: email
    ? {
        en: `We took ${email} off the newsletter list. A message already on its way can still arrive, and it will be the last one.`,
        fr: `L’adresse ${email} ne recevra plus l’infolettre. Un courriel déjà parti peut encore arriver. Ce sera le dernier.`,
      }
    : {
        en: 'That address is off the newsletter list. A message already on its way can still arrive, and it will be the last one.',
        fr: 'Cette adresse ne recevra plus l’infolettre. Un courriel déjà parti peut encore arriver. Ce sera le dernier.',
      },
})

const ALREADY: LinkResult = {
  kind: 'done',
  heading: { en: 'Already unsubscribed', fr: 'Déjà désabonné' },
  text: {
    en: 'That address was already off the list. Nothing changed.',
    fr: 'Cette adresse avait déjà été retirée de la liste. Rien n’a changé.',
  },
}

const INVALID: LinkResult = {
  kind: 'refused',
  heading: { en: 'We could not read that link', fr: 'Lien illisible' },
  text: {
    en: `That link could not be read. Some mail filters rewrite links, which breaks them. You can still leave the list: with an account, turn the newsletter off in Settings; without one, write to ${CONTACT.support} and we’ll take you off by hand.`,
    fr: `Impossible de lire ce lien. Certains filtres de courriel les réécrivent. Rien n’est perdu. Vous pouvez quand même quitter la liste\u00a0: avec un compte, désactivez l’infolettre dans les paramètres; sans compte, écrivez à ${CONTACT.support} et on vous retire à la main.`,
  },
}

const FAILED: LinkResult = {
  kind: 'failed',
  heading: { en: 'That did not work', fr: 'Ça n’a pas fonctionné' },
  text: {
    en: `The problem is on our end, not with your link. Your link still works, so open it again in a few minutes. If it keeps failing, write to ${CONTACT.support} and we will take you off the list.`,
    fr: `Le problème vient de chez nous, pas de votre lien. Votre lien reste bon, réessayez dans quelques minutes. Si ça persiste, écrivez à ${CONTACT.support} et on s’occupe de vous retirer.`,
  },
}

function read({ status, email }: Partial<NewsletterLeftWire>) {
  if (status === 'unsubscribed') return doneResult(email)
  return status === 'already' ? ALREADY : INVALID
}

/** The page of the link that ends a subscription, which every issue contains. */
export const NewsletterUnsubscribePage = () => (
  <TokenPage<NewsletterLeftWire>
    title={{ en: 'Unsubscribe from the newsletter', fr: 'Se désabonner de l’infolettre' }}
    working={{ en: 'Unsubscribing…', fr: 'Désabonnement en cours…' }}
    path="/newsletter/unsubscribe"
    errorContext="newsletter_unsubscribe"
    noToken={INVALID}
    read={read}
    failed={FAILED}
    wayOn={BACK_TO_TALVO}
  />
)
