import type { TEXTS as ENGLISH } from '../en/fire'
import { DEFAULT_SWR, FIRE_VARIANTS } from '../../../data/calculatorDefaults'
import { RULE_FIGURES_FR as figures } from '../../../engines/ruleFigures'
import { formatNumber } from '../../../lib/format'

/** Without its sign: the space before it differs from text to text. */
const percent = (fraction: number) => formatNumber(fraction * 100, 'fr')
const { standard, fat } = FIRE_VARIANTS

export const TEXTS: Record<keyof typeof ENGLISH, string> = {
  'fire.lean': 'FIRE maigre',
  'fire.standard': 'FIRE standard',
  'fire.fat': 'FIRE gras',
  'fire.fireAchieved': 'FIRE atteint\u00a0!',
  'fire.never': 'Non atteignable',
  'fire.usePortfolio': '+ Utiliser la valeur du portefeuille',
  'fire.tip.expenses': `Ce que vous dépensez réellement par année. Le FIRE maigre en utilise ${figures.fireLeanExpensePct}, le FIRE gras, ${percent(fat.expenseMultiplier)}\u00a0%.`,
  'fire.tip.swr': `Votre objectif FIRE — le montant investi nécessaire pour prendre votre retraite, afin que retirer votre taux choisi (le TRS) chaque année soit soutenable. C’est une cible à atteindre, pas l’argent qui reste à la fin. = dépenses annuelles ajustées ÷ taux de retrait (la règle du ${figures.defaultSwr} ≈ ${figures.swrMultiple}× les dépenses). L’onglet Probabilité simule le plan jusqu’à l’âge que vous choisissez (100 ans par défaut).`,
  'fire.swrShort': 'retrait/an',
  'fire.ageUnit': 'ans',
  'fire.inYears': 'Dans {n} ans',
  'fire.yearsShown': 'Années affichées',
  'fire.tip.lean': `Mode frugal\u00a0: vous visez ${figures.fireLeanExpensePct} de vos dépenses annuelles actuelles. Au taux de retrait par défaut de ${figures.defaultSwr}, la cible tourne autour de ${figures.swrMultiple}× ces dépenses réduites.`,
  'fire.tip.standard': `La formule FIRE classique\u00a0: prendre sa retraite en dépensant ${percent(standard.expenseMultiplier)}\u00a0% de vos dépenses actuelles. Règle des ${percent(DEFAULT_SWR)}\u00a0% — objectif de ${figures.swrMultiple}× vos dépenses annuelles.`,
  'fire.tip.fat': `Prendre sa retraite dans l’abondance — ${percent(fat.expenseMultiplier)}\u00a0% de vos dépenses actuelles pour un style de vie haut de gamme.`,
  'fire.mode.simple': 'Simple',
  'fire.mode.detailed': 'Détaillé',
  'fire.govIncomeFieldset': 'Revenus de retraite gouvernementaux',
  'fire.govIncomeAtRetirement': 'Revenus gouvernementaux à la retraite',
  'fire.cpp.startTooltip': `Quand vous commencez à toucher le RPC. Avant 65 = prestation réduite (−${figures.cppEarlyPerMonth}/mois). Après = augmentée (+${figures.cppLatePerMonth}/mois, max +${figures.cppMaxDeferralBonus} à 70 ans).`,
  'fire.qpp.startTooltip': `Quand vous commencez à toucher votre rente du RRQ. Avant 65 ans, elle est réduite (de −${figures.qppEarlyReductionLow} à −${figures.qppEarlyReductionHigh} à 60 ans, selon votre rente). Après, elle augmente (+${figures.cppLatePerMonth}/mois, jusqu’à +${figures.qppMaxDeferralBonus} à 72 ans).`,
  'fire.cpp.short': 'RPC',
  'fire.qpp.short': 'RRQ',
  'fire.oas.startTooltip': `Quand vous commencez à toucher la SV. Par défaut 65 ans. Chaque mois reporté ajoute ${figures.oasDeferralPerMonth} (max +${figures.oasMaxDeferralBonus} à 70 ans). Un revenu élevé (au-delà de ${figures.oasClawbackThreshold}) déclenche un impôt de récupération de ${figures.oasClawbackRate}.`,
  'fire.oas.short': 'SV',
  'fire.gis.short': 'SRG',
  'fire.income.portfolio': 'Retrait du portefeuille',
}
