import type { AnyToolKey } from '../data/toolKeys'
import type { Bilingual } from '../lib/bilingual'
import type { Language } from '../lib/language'

/** Names of the calculators. The French ones follow an article, so they begin in lower case. */
export const TOOL_NAMES: Record<AnyToolKey, Bilingual> = {
  mortgage: { en: 'Mortgage Calculator', fr: 'calculateur hypothécaire' },
  car: { en: 'Car Calculator', fr: 'calculateur automobile' },
  debt: { en: 'Debt Payoff calculator', fr: 'calculateur de remboursement de dettes' },
  savings: { en: 'Savings Calculator', fr: 'calculateur d’épargne' },
  budget: { en: 'Budget Planner', fr: 'planificateur budgétaire' },
  fire: { en: 'Retirement Calculator', fr: 'calculateur de retraite' },
  fhsa: { en: 'FHSA Calculator', fr: 'calculateur CELIAPP' },
  goal: { en: 'Goal Planner', fr: 'planificateur d’objectifs' },
  rentbuy: { en: 'Rent vs Buy Calculator', fr: 'calculateur Acheter ou louer' },
  debtinvest: { en: 'Debt vs Invest Calculator', fr: 'calculateur Rembourser ou investir' },
  capgains: { en: 'Capital Gains Calculator', fr: 'calculateur de gains en capital' },
  networth: { en: 'Net Worth Calculator', fr: 'calculateur de valeur nette' },
  rrsp: { en: 'RRSP Calculator', fr: 'calculateur REER' },
  inflation: { en: 'Inflation Calculator', fr: 'calculateur d’inflation' },
  payroll: { en: 'Payroll Calculator', fr: 'estimateur de paie' },
  drawdown: { en: 'Retirement Drawdown Planner', fr: 'plan de retraits' },
  registered: { en: 'TFSA/RRSP/FHSA Calculator', fr: 'calculateur CELI/REER/CELIAPP' },
  tfsa: { en: 'TFSA Calculator', fr: 'calculateur CELI' },
  health: { en: 'Financial Health', fr: 'bilan de santé financière' },
}

/** A calculator within a sentence: “the Car Calculator”, “Financial Health”, “l’estimateur de paie”. */
export function toolWithArticle(tool: AnyToolKey, language: Language): string {
  const name = TOOL_NAMES[tool][language]
  if (language === 'en') return tool === 'health' ? name : `the ${name}`
  return /^[aeiouéè]/.test(name) ? `l’${name}` : `le ${name}`
}
