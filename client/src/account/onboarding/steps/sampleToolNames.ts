import { bilingual } from '../../../lib/bilingual'

/** Short enough for a small tile. */
export const SAMPLE_TOOL_NAMES = bilingual({
  mortgage: { en: 'Mortgage', fr: 'Hypothèque' },
  savings: { en: 'Savings', fr: 'Épargne' },
  budget: { en: 'Budget', fr: 'Budget' },
  debt: { en: 'Debt', fr: 'Dettes' },
})
