import { APP_PATH } from '../../data/paths'
import { CONTACT } from '../../data/buildSettings'
import { useAuth } from '../../state/auth/authContext'
import { personHere } from '../../state/session/session'
import type { LinkResult } from './linkResult'
import { TokenPage } from './TokenPage'

const TEXT_WHEN_CONFIRMED = {
  en: 'You can go back to your other tab, which will catch up on its own. Nothing else to do here.',
  fr: 'Vous pouvez retourner à votre autre onglet, il va se mettre à jour tout seul. Rien d’autre à faire ici.',
}

const RESULTS = {
  confirmed: {
    kind: 'done',
    heading: { en: 'Address confirmed', fr: 'Adresse confirmée' },
    text: TEXT_WHEN_CONFIRMED,
  },
  already: {
    kind: 'done',
    heading: { en: 'Address already confirmed', fr: 'Adresse déjà confirmée' },
    text: TEXT_WHEN_CONFIRMED,
  },
  expired: {
    kind: 'refused',
    heading: { en: 'Link expired', fr: 'Lien expiré' },
    text: {
      en: `Confirmation links work for 3 days. Write to ${CONTACT.support} and we’ll send you another one.`,
      fr: `Les liens de confirmation restent valides 3 jours. Écrivez-nous à ${CONTACT.support} et on vous en renvoie un.`,
    },
  },
  invalid: {
    kind: 'refused',
    heading: { en: 'Link no longer usable', fr: 'Lien inutilisable' },
    text: {
      en: `This link no longer works. Your address may already be confirmed. If it is not, write to ${CONTACT.support} and we’ll sort it out.`,
      fr: `Ce lien ne fonctionne plus. Votre adresse est peut-être déjà confirmée. Sinon, écrivez-nous à ${CONTACT.support} et on va régler ça.`,
    },
  },
} satisfies Record<string, LinkResult>

const RESULT_OF_CODE: Record<string, LinkResult> = {
  EMAIL_VERIFY_TOKEN_EXPIRED: RESULTS.expired,
  EMAIL_VERIFY_TOKEN_INVALID: RESULTS.invalid,
}

/** The page of the link that confirms an account's address. */
export function VerifyEmailPage() {
  const { refreshProfile } = useAuth()
  return (
    <TokenPage<{ alreadyVerified?: boolean }>
      title={{ en: 'Confirm your email address', fr: 'Confirmer votre adresse courriel' }}
      working={{ en: 'Confirming…', fr: 'Confirmation en cours…' }}
      path="/auth/verify-email"
      errorContext="auth_verify_email"
      noToken={RESULTS.invalid}
      read={({ alreadyVerified }) => {
        // The account may be signed in on this device too, with a profile that is out of date now.
        if (personHere()) void refreshProfile()
        return alreadyVerified === true ? RESULTS.already : RESULTS.confirmed
      }}
      readRefusal={(code) => RESULT_OF_CODE[code]}
      wayOn={{ to: APP_PATH, label: { en: 'Open Talvo', fr: 'Ouvrir Talvo' } }}
    />
  )
}
