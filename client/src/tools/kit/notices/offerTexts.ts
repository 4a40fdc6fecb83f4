import { bilingual } from '../../../lib/bilingual'

export const OFFER_TEXTS = bilingual({
  profile: { en: 'Profile', fr: 'Profil' },
  use: { en: 'Use', fr: 'Utiliser' },
  dismissOffer: { en: 'Dismiss this suggestion', fr: 'Masquer cette suggestion' },
  dismiss: { en: 'Dismiss', fr: 'Masquer' },
})
