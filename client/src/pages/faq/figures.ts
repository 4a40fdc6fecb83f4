import {
  BUDGET_GUIDELINES,
  DEFAULT_CARD_RATE_PCT,
  DEFAULT_MORTGAGE_RATE_PCT,
  DEFAULT_SWR,
} from '../../data/calculatorDefaults'
import { OAS_MONTHLY_65_TO_74 } from '../../data/taxYear/benefits'
import type { TaxBracket } from '../../data/taxYear/brackets'
import { FEDERAL_BRACKETS, TAX_YEAR } from '../../data/taxYear/federal'
import {
  GDS_LIMIT,
  STRESS_TEST_BUFFER_PCT,
  STRESS_TEST_FLOOR_PCT,
  TDS_LIMIT,
} from '../../data/taxYear/homeBuying'
import { PROVINCES } from '../../data/taxYear/provinces'
import {
  HBP_MAX_WITHDRAWAL,
  RRSP_INCOME_RATE,
  RRSP_MAX,
  TFSA_ANNUAL_LIMITS,
  TFSA_FIRST_YEAR,
} from '../../data/taxYear/registeredAccounts'
import { marginalTaxRate } from '../../engines/incomeTax'
import { formatRuleFigures } from '../../engines/ruleFigures'
import { formatCurrency, formatNumber, formatPercent, formatPercentText, rounded } from '../../lib/format'
import type { Language } from '../../lib/language'

/** TFSA room of somebody who could contribute from the first year on and never did. */
export const fullTfsaRoom = (limits: Readonly<Record<number, number>>, lastYear: number) =>
  Object.entries(limits)
    .filter(([year]) => Number(year) >= TFSA_FIRST_YEAR && Number(year) <= lastYear)
    .reduce((sum, [, limit]) => sum + limit, 0)

const stressTestRate = Math.max(DEFAULT_MORTGAGE_RATE_PCT + STRESS_TEST_BUFFER_PCT, STRESS_TEST_FLOOR_PCT)

/** Above the last threshold of every province. */
const HIGHEST_INCOME = 10_000_000

/** Federal and provincial tax on the last dollar of the highest incomes, the dearest place first. */
const topRates = PROVINCES.map(({ code, name, nameFr }) => ({
  name: { en: name, fr: nameFr },
  percent: marginalTaxRate({ income: HIGHEST_INCOME, province: code }),
})).sort((a, b) => b.percent - a.percent)

/** In the worked example of the withdrawal rule, dollars a year. */
const EXAMPLE_SPENDING = 50_000

/** Every figure that an answer quotes, as it is written in that language. */
function figuresIn(language: Language) {
  const amount = (dollars: number, decimals = 0) => formatCurrency(dollars, language, { decimals })
  const percent = (fraction: number) => formatPercent(fraction * 100, language, 0)
  /** With as many decimals as the rate has, and without the noise of its fraction. */
  const rate = (ratePercent: number) => formatPercentText(String(rounded(ratePercent, 4)), language)
  const topRate = (place: (typeof topRates)[number] | undefined) =>
    place ? `${formatPercent(place.percent, language, 1)} (${place.name[language]})` : ''
  const range = ({ min, max }: { min: number; max: number }) => `${min}–${formatPercent(max, language, 0)}`
  const [upTo, above] = language === 'fr' ? ['jusqu’à', 'au-delà'] : ['up to', 'above that']
  const bracket = ({ rate: share, max }: TaxBracket) =>
    `${rate(share * 100)} ${Number.isFinite(max) ? `${upTo} ${amount(max)}` : above}`

  return {
    ...formatRuleFigures(language),
    tfsaAnnual: amount(TFSA_ANNUAL_LIMITS[TAX_YEAR] ?? 0),
    tfsaFullRoom: amount(fullTfsaRoom(TFSA_ANNUAL_LIMITS, TAX_YEAR)),
    rrspShare: percent(RRSP_INCOME_RATE),
    rrspMax: amount(RRSP_MAX),
    homeBuyersPlan: amount(HBP_MAX_WITHDRAWAL),
    cardRate: rate(DEFAULT_CARD_RATE_PCT),
    gdsLimit: percent(GDS_LIMIT),
    tdsLimit: percent(TDS_LIMIT),
    stressTestFloor: rate(STRESS_TEST_FLOOR_PCT),
    mortgageRate: rate(DEFAULT_MORTGAGE_RATE_PCT),
    stressTestRate: rate(stressTestRate),
    withdrawalRatio: formatNumber(DEFAULT_SWR, language, 2),
    exampleSpending: amount(EXAMPLE_SPENDING),
    exampleTarget: amount(EXAMPLE_SPENDING / DEFAULT_SWR),
    oasMonthly: amount(OAS_MONTHLY_65_TO_74, 2),
    oasYearly: amount(OAS_MONTHLY_65_TO_74 * 12),
    federalLowest: rate((FEDERAL_BRACKETS[0]?.rate ?? 0) * 100),
    federalHighest: rate((FEDERAL_BRACKETS.at(-1)?.rate ?? 0) * 100),
    federalBrackets: FEDERAL_BRACKETS.map(bracket).join(', '),
    topRateFirst: topRate(topRates[0]),
    topRateSecond: topRate(topRates[1]),
    topRateLast: topRate(topRates.at(-1)),
    fixedCosts: range(BUDGET_GUIDELINES.fixedCosts),
    investments: formatPercent(BUDGET_GUIDELINES.investments.min, language, 0),
    savingsGoals: range(BUDGET_GUIDELINES.savingsGoals),
    lifestyle: range(BUDGET_GUIDELINES.guiltFreeSpend),
  }
}

// Once, when the page's code is loaded: the answers are plain texts from then on.
export const EN = figuresIn('en')
export const FR = figuresIn('fr')
