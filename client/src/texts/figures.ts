// Figures of the law, and the values with which calculators start, as they are written in each language: "$7,000" and
// "7 000 $". The questions and the guides quote them from here, so a new tax year changes every sentence.
import * as defaults from '../data/calculatorDefaults'
import * as benefits from '../data/taxYear/benefits'
import * as federal from '../data/taxYear/federal'
import * as home from '../data/taxYear/homeBuying'
import { PROVINCIAL_BPA, PROVINCIAL_BRACKETS, QC_ABATEMENT_RATE } from '../data/taxYear/provinces'
import * as accounts from '../data/taxYear/registeredAccounts'
import { qppEarlyReductionPerMonth } from '../engines/benefits'
import { RULE_FIGURES_EN, RULE_FIGURES_FR, type RuleFigures } from '../engines/ruleFigures'
import type { Bilingual } from '../lib/bilingual'
import { formatCurrency, formatPercent, formatPercentText, rounded } from '../lib/format'
import type { Language } from '../lib/language'

const inBoth = (write: (language: Language) => string): Bilingual => ({ en: write('en'), fr: write('fr') })

/** Whole dollars. */
export const money = (dollars: number) => inBoth((language) => formatCurrency(dollars, language))

/** With its own decimals, at most two: 5.28%, 2.8%, 20%. */
const percent = (value: number) =>
  inBoth((language) => formatPercentText(String(rounded(value, 2)), language))

/** The same for a fraction. */
export const share = (fraction: number) => percent(fraction * 100)

/** With exactly that many decimals. */
const exactShare = (fraction: number, decimals: number) =>
  inBoth((language) => formatPercent(fraction * 100, language, decimals))

const rule = (name: keyof RuleFigures): Bilingual => ({
  en: RULE_FIGURES_EN[name],
  fr: RULE_FIGURES_FR[name],
})

// TFSA
/** The room of a person who could contribute from the first year on and never did. */
export const fullTfsaRoom = (limits: Readonly<Record<number, number>>, lastYear: number) =>
  Object.entries(limits)
    .filter(([year]) => Number(year) >= accounts.TFSA_FIRST_YEAR && Number(year) <= lastYear)
    .reduce((sum, [, limit]) => sum + limit, 0)

export const tfsaLimit = money(accounts.TFSA_ANNUAL_LIMITS[federal.TAX_YEAR] ?? 0)
export const tfsaRoom = money(fullTfsaRoom(accounts.TFSA_ANNUAL_LIMITS, federal.TAX_YEAR))

// RRSP and RRIF, FHSA, Home Buyers' Plan, RESP
const rrifMinimum = (age: number) => share(accounts.RRIF_MIN_WITHDRAWAL_FACTORS[age] ?? 0)

export const rrspIncomeShare = exactShare(accounts.RRSP_INCOME_RATE, 0)
export const rrspMax = money(accounts.RRSP_MAX)
export const rrifMinimumAt71 = rrifMinimum(71)
export const rrifMinimumAt80 = rrifMinimum(80)
export const rrifMinimumAt95 = rrifMinimum(95)
export const fhsaAnnual = rule('fhsaAnnual')
export const fhsaLifetime = rule('fhsaLifetime')
export const hbpMax = money(accounts.HBP_MAX_WITHDRAWAL)
export const respLifetime = money(accounts.RESP_LIFETIME_LIMIT)
export const cesgMatch = exactShare(accounts.CESG_MATCH_RATE, 0)
export const cesgAnnual = money(accounts.CESG_ANNUAL_MAX)
export const cesgContribution = money(accounts.CESG_ANNUAL_ELIGIBLE_CONTRIBUTION)
export const cesgLifetime = money(accounts.CESG_LIFETIME_MAX)

// Homes and mortgages
export const gdsCap = exactShare(home.GDS_LIMIT, 0)
export const tdsCap = exactShare(home.TDS_LIMIT, 0)
export const stressTestFloor = percent(home.STRESS_TEST_FLOOR_PCT)
export const highestPremium = share(home.CMHC_PREMIUM_TIERS[0].rate)
export const lowestPremium = share(home.CMHC_PREMIUM_TIERS.at(-1)?.rate ?? 0)
export const uninsuredDown = share(home.UNINSURED_MIN_DOWN_RATIO)
/** Only a home below this price can have an insured mortgage, not one at the price itself. */
export const insuredPriceCap = rule('cmhcMaxPrice')
export const minDownAtCap = money(
  home.MIN_DOWN_THRESHOLD * home.MIN_DOWN_TIER1_RATE +
    (home.CMHC_MAX_PRICE - home.MIN_DOWN_THRESHOLD) * home.MIN_DOWN_TIER2_RATE,
)

// Income tax
const quebecBrackets = PROVINCIAL_BRACKETS.QC
const quebecTopRate = quebecBrackets.at(-1)?.rate ?? 0
const federalTopBracket = federal.FEDERAL_BRACKETS.at(-1)

/** The lowest bracket first. */
export const quebecRates = quebecBrackets.map(({ rate }) => share(rate))
/** Where each bracket but the last ends. */
export const quebecCeilings = quebecBrackets.slice(0, -1).map(({ max }) => money(max))
export const quebecLowest = share(quebecBrackets[0]?.rate ?? 0)
export const quebecHighest = share(quebecTopRate)
export const quebecBasicAmount = money(PROVINCIAL_BPA.QC)
export const quebecAbatement = share(QC_ABATEMENT_RATE)
export const federalLowest = share(federal.FEDERAL_LOWEST_RATE)
export const federalHighest = share(federalTopBracket?.rate ?? 0)
export const federalTopThreshold = money(federalTopBracket?.min ?? 0)
/** The tax on the last dollar of a very high income in Quebec. */
export const quebecTopCombined = exactShare(
  (federalTopBracket?.rate ?? 0) * (1 - QC_ABATEMENT_RATE) + quebecTopRate,
  1,
)

// Dividends and capital gains
export const eligibleGrossUp = exactShare(federal.ELIGIBLE_DIVIDEND_GROSS_UP, 0)
export const nonEligibleGrossUp = exactShare(federal.NON_ELIGIBLE_DIVIDEND_GROSS_UP, 0)
export const eligibleCredit = exactShare(federal.ELIGIBLE_DIVIDEND_CREDIT_RATE, 4)
export const nonEligibleCredit = exactShare(federal.NON_ELIGIBLE_DIVIDEND_CREDIT_RATE, 4)
/** The amount that counts as income for $100 of eligible dividends. */
export const grossedUpHundred = money(100 * (1 + federal.ELIGIBLE_DIVIDEND_GROSS_UP))
export const gainsInclusion = share(federal.CAPITAL_GAINS_INCLUSION_RATE_LOW)
export const gainsThreshold = money(federal.CAPITAL_GAINS_TIER_THRESHOLD)

// Public pensions. Each increase or reduction is the largest possible one, for the latest or the earliest start.
const monthsToLatestQpp = (benefits.QPP_LATEST_START_AGE - benefits.CPP_STANDARD_START_AGE) * 12

export const cppEarlyReduction = rule('cppMaxEarlyReduction')
export const cppEarlyPerMonth = share(benefits.CPP_EARLY_REDUCTION_PER_MONTH)
export const cppLateIncrease = rule('cppMaxDeferralBonus')
export const cppLatePerMonth = share(benefits.CPP_LATE_INCREASE_PER_MONTH)
/** The reduction for a small pension, which is reduced least. */
export const qppEarlyReductionLow = rule('qppEarlyReductionLow')
export const qppEarlyReductionHigh = rule('qppEarlyReductionHigh')
export const qppEarlyPerMonthLow = share(qppEarlyReductionPerMonth(0))
export const qppEarlyPerMonthHigh = share(qppEarlyReductionPerMonth(1))
export const qppLateIncrease = share(benefits.QPP_LATE_INCREASE_PER_MONTH * monthsToLatestQpp)
export const oasLateIncrease = rule('oasMaxDeferralBonus')
export const oasThreshold = rule('oasClawbackThreshold')

// The values with which calculators start
export const defaultReturn = percent(defaults.DEFAULT_RETURN_PCT)
export const defaultMortgageRate = percent(defaults.DEFAULT_MORTGAGE_RATE_PCT)
export const defaultClosingCosts = percent(defaults.DEFAULT_CLOSING_COST_PCT)
export const defaultSellingCosts = percent(defaults.DEFAULT_SELLING_COST_PCT)
export const defaultPropertyTax = percent(defaults.DEFAULT_PROPERTY_TAX_PCT)
export const defaultMaintenance = percent(defaults.DEFAULT_MAINTENANCE_PCT)
export const defaultCardRate = percent(defaults.DEFAULT_CARD_RATE_PCT)
export const defaultLoanRate = percent(defaults.DEFAULT_LOAN_RATE_PCT)
