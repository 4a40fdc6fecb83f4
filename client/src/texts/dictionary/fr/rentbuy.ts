import type { TEXTS as ENGLISH } from '../en/rentbuy'
import { RULE_FIGURES_FR as figures } from '../../../engines/ruleFigures'

export const TEXTS: Record<keyof typeof ENGLISH, string> = {
  'rentbuy.landTransfer': 'Province (taxe de bienvenue)',
  'rentbuy.tip.downPayment': `Minimum ${figures.minDownTier1} sous ${figures.minDownThreshold}, ${figures.minDownTier2} de ${figures.minDownThreshold} à ${figures.cmhcMaxPrice}, puis ${figures.cmhcMinDownPct} au-delà. ${figures.cmhcMinDownPct} ou plus évite l’assurance SCHL.`,
}
