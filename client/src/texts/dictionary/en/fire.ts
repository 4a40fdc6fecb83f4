import { FIRE_VARIANTS } from '../../../data/calculatorDefaults'
import { RULE_FIGURES_EN as figures } from '../../../engines/ruleFigures'
import { formatPercent } from '../../../lib/format'

const fatShare = formatPercent(FIRE_VARIANTS.fat.expenseMultiplier * 100, 'en', 0)

export const TEXTS = {
  'fire.mode.simple': 'Simple',
  'fire.mode.detailed': 'Detailed',
  'fire.lean': 'Lean FIRE',
  'fire.standard': 'Standard FIRE',
  'fire.fat': 'Fat FIRE',
  'fire.tip.expenses': `What you expect to spend in a year of retirement, in today’s dollars. Lean FIRE uses ${figures.fireLeanExpensePct} of it, fat FIRE ${fatShare}.`,
  'fire.tip.swr': `A planning assumption: the share of the nest egg that you draw each year. ${figures.defaultSwr} is the usual convention; a lower rate is meant for a longer retirement.`,
  'fire.govIncomeFieldset': 'Government retirement income',
  'fire.cpp.startTooltip': `Before 65 the pension shrinks by ${figures.cppEarlyPerMonth} a month, ${figures.cppMaxEarlyReduction} at 60. After 65 it grows by ${figures.cppLatePerMonth} a month, ${figures.cppMaxDeferralBonus} at 70.`,
  'fire.qpp.startTooltip': `Taken at 60, the pension is ${figures.qppEarlyReductionLow} to ${figures.qppEarlyReductionHigh} smaller: the larger it is, the more is taken off. After 65 it grows each month, by ${figures.qppMaxDeferralBonus} at 72.`,
  'fire.oas.startTooltip': `Each month of waiting after 65 adds ${figures.oasDeferralPerMonth}, ${figures.oasMaxDeferralBonus} at 70. Above ${figures.oasClawbackThreshold} of income, ${figures.oasClawbackRate} of the excess is clawed back. GIS is paid only with OAS. The full pension is counted, which takes 40 years in Canada after age 18.`,
  'fire.never': 'Not achievable',
  'fire.ageUnit': 'yrs old',
  'fire.inYear1': 'In 1 year',
  'fire.inYears': 'In {{n}} years',
  'fire.govIncomeAtRetirement': 'Government income at retirement',
  'fire.cpp.short': 'CPP',
  'fire.qpp.short': 'QPP',
  'fire.oas.short': 'OAS',
  'fire.gis.short': 'GIS',
  'fire.yearsShown': 'Years shown',
  'fire.income.portfolio': 'Portfolio withdrawal',
}
