import { bilingual } from '../../../lib/bilingual'

export const OFFER_TEXTS = bilingual({
  dismissOffer: { en: 'Dismiss this suggestion', fr: 'Masquer cette suggestion' },
  dismiss: { en: 'Dismiss', fr: 'Masquer' },
})
