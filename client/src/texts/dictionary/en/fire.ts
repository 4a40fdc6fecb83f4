import { FIRE_VARIANTS } from '../../../data/calculatorDefaults'
import { RULE_FIGURES_EN as figures } from '../../../engines/ruleFigures'
import { formatPercent } from '../../../lib/format'

const percent = (fraction: number) => formatPercent(fraction * 100, 'en', 0)
const { standard, fat } = FIRE_VARIANTS

export const TEXTS = {
  'fire.lean': 'Lean FIRE',
  'fire.standard': 'Standard FIRE',
  'fire.fat': 'Fat FIRE',
  'fire.fireAchieved': 'FIRE Achieved!',
  'fire.never': 'Not achievable',
  'fire.usePortfolio': '+ Use portfolio value',
  'fire.tip.expenses': `What you actually spend per year. Lean FIRE uses ${figures.fireLeanExpensePct} of this amount, Fat FIRE uses ${percent(fat.expenseMultiplier)}.`,
  'fire.tip.swr': `Your FIRE number — the amount invested you need to retire, so withdrawing your chosen rate (the SWR) each year is sustainable. It's a starting target to reach, not money left at the end. = adjusted annual expenses ÷ withdrawal rate (the classic ${figures.defaultSwr} rule ≈ ${figures.swrMultiple}× expenses). The Probability tab simulates the plan to your chosen planning age (default 100).`,
  'fire.swrShort': 'withdrawal/yr',
  'fire.ageUnit': 'yrs old',
  'fire.inYears': 'In {n} years',
  'fire.yearsShown': 'Years shown',
  'fire.tip.lean': `Retire on a frugal lifestyle spending only ${figures.fireLeanExpensePct} of your current annual expenses. At the default ${figures.defaultSwr} withdrawal rate, the target nest egg is about ${figures.swrMultiple}× those leaner expenses.`,
  'fire.tip.standard': `The classic FIRE formula: retire spending ${percent(standard.expenseMultiplier)} of your current expenses. Uses the ${figures.defaultSwr} rule — your target is ${figures.swrMultiple}× annual expenses.`,
  'fire.tip.fat': `Retire with abundance — ${percent(fat.expenseMultiplier)} of your current expenses for a premium lifestyle.`,
  'fire.mode.simple': 'Simple',
  'fire.mode.detailed': 'Detailed',
  'fire.govIncomeFieldset': 'Government retirement income',
  'fire.govIncomeAtRetirement': 'Government income at retirement',
  'fire.cpp.startTooltip': `When you start drawing CPP. Earlier than 65 = reduced benefit (−${figures.cppEarlyPerMonth}/month). Later = increased benefit (+${figures.cppLatePerMonth}/month, max +${figures.cppMaxDeferralBonus} at age 70).`,
  'fire.qpp.startTooltip': `When you start drawing QPP. Earlier than 65 = reduced pension (−${figures.qppEarlyReductionLow} to −${figures.qppEarlyReductionHigh} at 60, depending on your pension). Later = increased pension (+${figures.cppLatePerMonth}/month, max +${figures.qppMaxDeferralBonus} at age 72).`,
  'fire.cpp.short': 'CPP',
  'fire.qpp.short': 'QPP',
  'fire.oas.startTooltip': `When you start drawing OAS. Default 65. Each month deferred adds ${figures.oasDeferralPerMonth} (max +${figures.oasMaxDeferralBonus} at age 70). High income (above ${figures.oasClawbackThreshold}) triggers a ${figures.oasClawbackRate} recovery tax.`,
  'fire.oas.short': 'OAS',
  'fire.gis.short': 'GIS',
  'fire.income.portfolio': 'Portfolio withdrawal',
}
