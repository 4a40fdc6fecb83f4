import type { Bilingual } from '../../../lib/bilingual'
import { RULE_FIGURES_EN, RULE_FIGURES_FR } from '../../ruleFigures'
import type { DrawdownStrategy } from './types'

type OfEach<T> = Readonly<Record<DrawdownStrategy, T>>

export const STRATEGY_NAMES: OfEach<Bilingual> = {
  'tfsa-last': { en: 'TFSA-last', fr: 'CELI en dernier' },
  'rrsp-meltdown': { en: 'RRSP-meltdown', fr: 'Fonte du REER' },
  'oas-buffer': { en: 'OAS-Buffer', fr: 'Tampon SV' },
}

/** What matters most to someone who chooses the strategy. */
export const STRATEGY_PRIORITY: OfEach<Bilingual & { icon: string }> = {
  'tfsa-last': { en: 'Legacy', fr: 'Héritage', icon: '🏛' },
  'rrsp-meltdown': { en: 'Tax', fr: 'Impôts', icon: '💰' },
  'oas-buffer': { en: 'Spending', fr: 'Dépenses', icon: '💵' },
}

export const STRATEGY_ORDER_TEXT: OfEach<Bilingual> = {
  'tfsa-last': { en: 'Non-Reg → RRSP → TFSA', fr: 'Non enregistré → REER → CELI' },
  'rrsp-meltdown': { en: 'RRSP → Non-Reg → TFSA', fr: 'REER → Non enregistré → CELI' },
  'oas-buffer': {
    en: 'RRIF capped → Non-Reg → TFSA last',
    fr: 'FERR plafonné → Non enreg. → CELI en dernier',
  },
}

interface Explainer {
  punchline: string
  effect: string
  tradeOff: string
}

export const STRATEGY_EXPLAINERS: OfEach<Bilingual<Explainer>> = {
  'tfsa-last': {
    en: {
      punchline: 'Spend the non-registered account first, then the RRSP/RRIF, and the TFSA last.',
      effect: 'RRIF withdrawals bunch up in your seventies.',
      tradeOff: 'The tax-free estate grows, but RRIF income late in life can trigger the OAS clawback.',
    },
    fr: {
      punchline: 'Dépenser d’abord le compte non enregistré, puis le REER/FERR, et le CELI en dernier.',
      effect: 'Les retraits du FERR se concentrent dans la soixante-dizaine.',
      tradeOff:
        'La succession libre d’impôt grossit, mais les revenus tardifs du FERR peuvent déclencher la récupération de la SV.',
    },
  },
  'rrsp-meltdown': {
    en: {
      punchline: 'Draw down the RRSP in your sixties, before the RRIF minimums and OAS arrive.',
      effect: 'Taxable income is spread over more years.',
      tradeOff: `Less OAS clawback, and from 65 the federal credit on up to ${RULE_FIGURES_EN.pensionIncomeAmount} of pension income covers part of the tax.`,
    },
    fr: {
      punchline: 'Vider le REER dans la soixantaine, avant les retraits minimums du FERR et la SV.',
      effect: 'Le revenu imposable s’étale sur plus d’années.',
      tradeOff: `Moins de récupération de la SV, et dès 65 ans le crédit fédéral sur un revenu de pension d’au plus ${RULE_FIGURES_FR.pensionIncomeAmount} couvre une partie de l’impôt.`,
    },
  },
  'oas-buffer': {
    en: {
      punchline: `Cap RRIF withdrawals where the OAS clawback begins, at ${RULE_FIGURES_EN.oasClawbackThreshold} of income today.`,
      effect:
        'The TFSA is a buffer late in life, when RRIF minimums would push your income over that threshold.',
      tradeOff: 'OAS is preserved, but the TFSA must be large enough to last to 95 and beyond.',
    },
    fr: {
      punchline: `Plafonner les retraits du FERR au seuil de récupération de la SV, soit ${RULE_FIGURES_FR.oasClawbackThreshold} de revenu aujourd’hui.`,
      effect:
        'Le CELI sert de tampon tard dans la vie, quand les retraits minimums du FERR feraient dépasser ce seuil.',
      tradeOff: 'La SV est préservée, mais le CELI doit suffire jusqu’à 95 ans et au-delà.',
    },
  },
}
