import type { TEXTS as ENGLISH } from '../en/fhsa'
import { RULE_FIGURES_FR as figures } from '../../../engines/ruleFigures'

export const TEXTS: Record<keyof typeof ENGLISH, string> = {
  'fhsa.yearsToLimit': `Années jusqu’à la limite de ${figures.fhsaLifetime}`,
  'fhsa.annualRoom': `Droits annuels\u00a0: ${figures.fhsaAnnual} · Maximum à vie\u00a0: ${figures.fhsaLifetime}`,
  'fhsa.tip.contribution': `Maximum ${figures.fhsaAnnual}/an. Les droits inutilisés sont reportés jusqu’à ${figures.fhsaAnnual} de plus l’année suivante.`,
}
