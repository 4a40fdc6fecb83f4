import { bilingual } from '../../lib/bilingual'

/** The texts of the phone's prompt for a finger, a face or the device's code. */
export const PROMPT_TEXTS = bilingual({
  subtitle: { en: 'Fingerprint, face, or device PIN', fr: 'Empreinte, visage ou NIP de l’appareil' },
  cancel: { en: 'Cancel', fr: 'Annuler' },
})
