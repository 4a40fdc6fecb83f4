import { bilingual } from '../../lib/bilingual'

/** Of the phone's own question for a finger, a face or the device's code. Its title says what it is for. */
export const PROMPT_TEXTS = bilingual({
  subtitle: { en: 'Fingerprint, face, or device PIN', fr: 'Empreinte, visage ou NIP de l’appareil' },
  cancel: { en: 'Cancel', fr: 'Annuler' },
})
