import type { TEXTS as ENGLISH } from '../en/rentbuy'
import { RULE_FIGURES_FR as figures } from '../../../engines/ruleFigures'

export const TEXTS: Record<keyof typeof ENGLISH, string> = {
  'rentbuy.breakEven': 'Année seuil',
  'rentbuy.buyNetWorth': 'Valeur nette achat (an 25)',
  'rentbuy.landTransfer': 'Province (taxe de bienvenue)',
  'rentbuy.rentWins': 'La location est avantageuse sur 25 ans',
  'rentbuy.tip.downPayment': `Minimum ${figures.minDownTier1} sous ${figures.minDownThreshold}, ${figures.minDownTier2} de ${figures.minDownThreshold} à ${figures.cmhcMaxPrice}, puis ${figures.cmhcMinDownPct} au-delà. ${figures.cmhcMinDownPct} ou plus évite l’assurance SCHL.`,
}
