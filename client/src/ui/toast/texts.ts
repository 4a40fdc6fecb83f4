import { bilingual } from '../../lib/bilingual'

export const TOAST_LABELS = bilingual({
  dismiss: { en: 'Dismiss', fr: 'Fermer' },
  retry: { en: 'Retry', fr: 'Réessayer' },
})
