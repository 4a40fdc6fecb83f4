import { bilingual } from '../../lib/bilingual'

export const LOCK_TEXTS = bilingual({
  appLocked: { en: 'App locked', fr: 'Application verrouillée' },
  locked: { en: 'Locked', fr: 'Verrouillée' },
  unlockTalvo: { en: 'Unlock Talvo', fr: 'Déverrouiller Talvo' },
  unlock: { en: 'Unlock', fr: 'Déverrouiller' },
  signOut: { en: 'Sign out', fr: 'Se déconnecter' },
  lockout: {
    en: 'Too many tries. Your device paused biometrics for a bit. Use your PIN, or sign out.',
    fr: 'Trop d’essais. L’appareil a suspendu la biométrie un moment. Utilisez le NIP, ou déconnectez-vous.',
  },
  unavailable: {
    en: 'Nothing on this device can answer any more. Sign out and use your password.',
    fr: 'Plus rien sur cet appareil ne peut répondre. Déconnectez-vous et utilisez votre mot de passe.',
  },
  failed: {
    en: 'That did not go through. Try again, or sign out and use your password.',
    fr: 'Ça n’a pas fonctionné. Réessayez, ou déconnectez-vous et utilisez votre mot de passe.',
  },
})
