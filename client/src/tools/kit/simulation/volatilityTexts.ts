import { bilingual } from '../../../lib/bilingual'

export const TEXTS = bilingual({
  volatility: { en: 'Annual volatility', fr: 'Volatilité annuelle' },
  volatilityTip: {
    en: 'How far yearly returns usually stray from their average (their standard deviation): about 12% for a balanced portfolio, 16 to 18% for all equities, 7 to 8% for a conservative one. It is an assumption, not a guarantee.',
    fr: 'L’écart habituel des rendements annuels autour de leur moyenne (leur écart-type)\u00a0: environ 12\u00a0% pour un portefeuille équilibré, 16 à 18\u00a0% tout en actions, 7 à 8\u00a0% pour un portefeuille prudent. C’est une hypothèse, pas une garantie.',
  },
})
