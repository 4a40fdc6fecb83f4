import type { GUIDE_SLUGS } from '../../../data/guides'
import type { AnyToolKey } from '../../../data/toolKeys'
import type { HealthScoreResult, VitalComponent, VitalKey } from '../../../engines/health/score'
import { RULE_FIGURES_EN, RULE_FIGURES_FR } from '../../../engines/ruleFigures'
import type { Bilingual } from '../../../lib/bilingual'

type Scored = VitalComponent & { score: number }

/** Debts above the range that planners advise, or a cushion below it. */
const isPressing = ({ key, value, benchmarkLo, benchmarkHi }: VitalComponent) =>
  value !== null && (key === 'debt' ? value > benchmarkHi : key === 'emergency' && value < benchmarkLo)

/**
 * The measure to begin with. Pressing debts come first, since they cost interest, then a thin cushion; after those, the
 * measure that lowers the score most. If several are equal, the first.
 */
export function firstVital({ components }: HealthScoreResult): VitalKey | null {
  const pressing = components.filter(isPressing).map(({ key }) => key)
  if (pressing.length > 0) return pressing.includes('debt') ? 'debt' : 'emergency'
  const lowest = components
    .filter((component): component is Scored => component.score !== null)
    .reduce<Scored | null>((least, next) => (least && least.score <= next.score ? least : next), null)
  return lowest?.key ?? null
}

export interface GuideSuggestion extends Bilingual {
  slug: (typeof GUIDE_SLUGS)[number]
}

/** What to read first, for each measure. The titles say what a guide has to do with it. */
export const VITAL_GUIDES: Record<VitalKey, readonly GuideSuggestion[]> = {
  savings: [
    {
      slug: 'tfsa-contribution-room',
      en: 'TFSA contribution room — every Canadian dollar of tax-free space you have',
      fr: 'Droits de cotisation au CELI — chaque dollar canadien d’espace libre d’impôt dont vous disposez',
    },
    {
      slug: 'rrsp-vs-tfsa-vs-fhsa',
      en: 'RRSP vs TFSA vs FHSA — how the three tax shelters differ',
      fr: 'REER, CELI ou CELIAPP — comment les trois abris fiscaux diffèrent',
    },
    {
      slug: 'quebec-income-tax',
      en: `Quebec income tax — the ${RULE_FIGURES_EN.qcAbatement} abatement and what it means for your savings room`,
      fr: `Impôt sur le revenu au Québec — l’abattement de ${RULE_FIGURES_FR.qcAbatement} et ce qu’il signifie pour votre épargne`,
    },
  ],
  emergency: [
    {
      slug: 'tfsa-contribution-room',
      en: 'TFSA — where many Canadians park their emergency fund (tax-free, withdrawable)',
      fr: 'CELI — où beaucoup de Canadiens placent leur fonds d’urgence (libre d’impôt, retirable)',
    },
    {
      slug: 'debt-avalanche-vs-snowball',
      en: 'Debt: avalanche vs snowball — the math + the behaviour gap',
      fr: 'Dette\u00a0: avalanche ou boule de neige — les maths + l’écart comportemental',
    },
  ],
  debt: [
    {
      slug: 'debt-avalanche-vs-snowball',
      en: 'Debt avalanche vs snowball — math-optimal vs behaviorally easier',
      fr: 'Avalanche ou boule de neige — optimale mathématiquement ou plus facile psychologiquement',
    },
    {
      slug: 'rrsp-vs-tfsa-vs-fhsa',
      en: 'Once the debts are paid: RRSP, TFSA or FHSA first?',
      fr: 'Une fois les dettes payées\u00a0: REER, CELI ou CELIAPP d’abord\u00a0?',
    },
  ],
  retirement: [
    {
      slug: 'cpp-oas-when-to-start-canada',
      en: 'CPP/OAS — when to start, the deferral bonus, and the clawback',
      fr: 'RPC/SV — quand commencer, le bonus de report et la récupération',
    },
    {
      slug: 'retirement-withdrawal-strategies-canada',
      en: 'Retirement withdrawal strategies — TFSA-last vs RRSP-meltdown vs OAS-Buffer',
      fr: 'Stratégies de décaissement — CELI en dernier, fonte du REER ou tampon SV',
    },
    {
      slug: 'income-splitting-retirement-canada',
      en: 'Income splitting in retirement — the rules that move the tax number',
      fr: 'Fractionnement du revenu à la retraite — les règles qui changent l’impôt',
    },
  ],
  fees: [
    {
      slug: 'rrsp-vs-tfsa-vs-fhsa',
      en: 'Fees and tax shelter — what each costs you in dollars per year',
      fr: 'Frais et abri fiscal — ce que chacun coûte en dollars par année',
    },
  ],
  diversification: [
    {
      slug: 'capital-gains-investment-property-canada',
      en: `Capital gains in Canada — the ${RULE_FIGURES_EN.capGainsInclusionLow} inclusion rate + ACB`,
      fr: `Gains en capital au Canada — le taux d’inclusion de ${RULE_FIGURES_FR.capGainsInclusionLow} + le prix de base rajusté`,
    },
  ],
}

export const suggestedGuides = (vital: VitalKey | null) => (vital ? VITAL_GUIDES[vital] : [])

interface VitalTool extends Bilingual {
  key: AnyToolKey
}

/** The calculator that helps with a measure. Measures of a portfolio have none. */
export const VITAL_TOOLS: Partial<Record<VitalKey, VitalTool>> = {
  savings: { key: 'registered', en: 'TFSA/RRSP/FHSA calculator', fr: 'calculateur CELI/REER/CELIAPP' },
  emergency: { key: 'budget', en: 'Budget planner', fr: 'planificateur budgétaire' },
  debt: { key: 'debt', en: 'Debt Payoff calculator', fr: 'calculateur de remboursement de dettes' },
  retirement: { key: 'fire', en: 'Retirement (FIRE) calculator', fr: 'calculateur de retraite (FIRE)' },
}
