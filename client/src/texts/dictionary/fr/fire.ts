import type { TEXTS as ENGLISH } from '../en/fire'
import { FIRE_VARIANTS } from '../../../data/calculatorDefaults'
import { RULE_FIGURES_FR as figures } from '../../../engines/ruleFigures'
import { formatPercent } from '../../../lib/format'

const fatShare = formatPercent(FIRE_VARIANTS.fat.expenseMultiplier * 100, 'fr', 0)

export const TEXTS: Record<keyof typeof ENGLISH, string> = {
  'fire.mode.simple': 'Simple',
  'fire.mode.detailed': 'Détaillé',
  'fire.lean': 'FIRE frugal',
  'fire.standard': 'FIRE standard',
  'fire.fat': 'FIRE confortable',
  'fire.tip.expenses': `Ce que vous pensez dépenser dans une année de retraite, en dollars d’aujourd’hui. Le mode frugal en utilise ${figures.fireLeanExpensePct}, le mode confortable, ${fatShare}.`,
  'fire.tip.swr': `Une hypothèse de planification\u00a0: la part du patrimoine retirée chaque année. ${figures.defaultSwr} est la convention habituelle; un taux plus bas convient à une retraite plus longue.`,
  'fire.govIncomeFieldset': 'Revenus de retraite gouvernementaux',
  'fire.cpp.startTooltip': `Avant 65 ans, la rente diminue de ${figures.cppEarlyPerMonth} par mois, soit ${figures.cppMaxEarlyReduction} à 60 ans. Après 65 ans, elle augmente de ${figures.cppLatePerMonth} par mois, soit ${figures.cppMaxDeferralBonus} à 70 ans.`,
  'fire.qpp.startTooltip': `Prise à 60 ans, la rente est réduite de ${figures.qppEarlyReductionLow} à ${figures.qppEarlyReductionHigh}\u00a0: plus elle est élevée, plus la réduction est forte. Après 65 ans, elle augmente chaque mois, de ${figures.qppMaxDeferralBonus} à 72 ans.`,
  'fire.oas.startTooltip': `Chaque mois d’attente après 65 ans ajoute ${figures.oasDeferralPerMonth}, soit ${figures.oasMaxDeferralBonus} à 70 ans. Au-delà de ${figures.oasClawbackThreshold} de revenu, ${figures.oasClawbackRate} de l’excédent est récupéré. Le SRG n’est versé qu’avec la SV. On compte la pleine pension, qui demande 40 ans au Canada après 18 ans.`,
  'fire.never': 'Hors d’atteinte',
  'fire.ageUnit': 'ans',
  'fire.inYear1': 'Dans 1 an',
  'fire.inYears': 'Dans {{n}} ans',
  'fire.govIncomeAtRetirement': 'Revenus gouvernementaux à la retraite',
  'fire.cpp.short': 'RPC',
  'fire.qpp.short': 'RRQ',
  'fire.oas.short': 'SV',
  'fire.gis.short': 'SRG',
  'fire.yearsShown': 'Années affichées',
  'fire.income.portfolio': 'Retrait du portefeuille',
}
