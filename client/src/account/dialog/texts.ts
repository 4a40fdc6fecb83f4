import { bilingual } from '../../lib/bilingual'

/** What signing in and signing up have in common. */
export const DIALOG_TEXTS = bilingual({
  signInTitle: { en: 'Sign In', fr: 'Connexion' },
  codeTitle: { en: '2FA Verification', fr: 'Vérification 2FA' },
  signUpTitle: { en: 'Create a free account', fr: 'Créer un compte gratuit' },
  signUpLabel: { en: 'Create an account', fr: 'Créer un compte' },
  createdTitle: { en: 'Account created!', fr: 'Compte créé\u00a0!' },
  createdLabel: { en: 'Account created', fr: 'Compte créé' },
  or: { en: 'or', fr: 'ou' },
  email: { en: 'Email', fr: 'Courriel' },
  password: { en: 'Password', fr: 'Mot de passe' },
  signIn: { en: 'Sign in', fr: 'Se connecter' },
  resent: { en: 'Email resent!', fr: 'Courriel renvoyé\u00a0!' },
  resendFailed: { en: 'Failed to resend. Try again.', fr: 'Échec de l’envoi. Réessayez.' },
})
