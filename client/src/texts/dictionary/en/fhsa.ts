import { RULE_FIGURES_EN as figures } from '../../../engines/ruleFigures'

export const TEXTS = {
  'fhsa.yearsToLimit': `Years to the ${figures.fhsaLifetime} limit`,
  'fhsa.annualRoom': `Annual room: ${figures.fhsaAnnual} · Lifetime: ${figures.fhsaLifetime}`,
  'fhsa.tip.contribution': `Max ${figures.fhsaAnnual}/year. Unused room carries forward up to ${figures.fhsaAnnual} extra the following year.`,
}
