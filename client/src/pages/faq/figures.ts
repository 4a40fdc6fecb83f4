import { BUDGET_GUIDELINES, DEFAULT_MORTGAGE_RATE_PCT, DEFAULT_SWR } from '../../data/calculatorDefaults'
import { OAS_MONTHLY_65_TO_74, OAS_QUARTER } from '../../data/taxYear/benefits'
import type { TaxBracket } from '../../data/taxYear/brackets'
import { FEDERAL_BRACKETS } from '../../data/taxYear/federal'
import { STRESS_TEST_BUFFER_PCT, STRESS_TEST_FLOOR_PCT } from '../../data/taxYear/homeBuying'
import { PROVINCES } from '../../data/taxYear/provinces'
import { marginalTaxRate } from '../../engines/incomeTax'
import { formatRuleFigures } from '../../engines/ruleFigures'
import { formatCurrency, formatNumber, formatPercent, formatPercentText, rounded } from '../../lib/format'
import type { Language } from '../../lib/language'
import * as figures from '../../texts/figures'

const stressTestRate = Math.max(DEFAULT_MORTGAGE_RATE_PCT + STRESS_TEST_BUFFER_PCT, STRESS_TEST_FLOOR_PCT)

/** Above the last threshold of every province. */
const HIGHEST_INCOME = 10_000_000

/** Federal and provincial tax on the last dollar of the highest incomes, the highest rate first. */
const topRates = PROVINCES.map(({ code, name, nameFr }) => ({
  name: { en: name, fr: nameFr },
  percent: marginalTaxRate({ income: HIGHEST_INCOME, province: code }),
})).sort((a, b) => b.percent - a.percent)

/** The yearly spending in the example of the withdrawal rule, in dollars. */
const EXAMPLE_SPENDING = 50_000

/** Every figure that an answer quotes, as it is written in that language. */
function figuresIn(language: Language) {
  const amount = (dollars: number, decimals = 0) => formatCurrency(dollars, language, { decimals })
  /** Writes as many decimals as the rate has, without rounding errors. */
  const rate = (ratePercent: number) => formatPercentText(String(rounded(ratePercent, 4)), language)
  const topRate = (place: (typeof topRates)[number] | undefined) =>
    place ? `${formatPercent(place.percent, language, 1)} (${place.name[language]})` : ''
  const range = ({ min, max }: { min: number; max: number }) => `${min}–${formatPercent(max, language, 0)}`
  const [upTo, above] = language === 'fr' ? ['jusqu’à', 'au-delà'] : ['up to', 'above that']
  const bracket = ({ rate: share, max }: TaxBracket) =>
    `${rate(share * 100)} ${Number.isFinite(max) ? `${upTo} ${amount(max)}` : above}`

  return {
    ...formatRuleFigures(language),
    tfsaAnnual: figures.tfsaLimit[language],
    tfsaFullRoom: figures.tfsaRoom[language],
    rrspShare: figures.rrspIncomeShare[language],
    rrspMax: figures.rrspMax[language],
    homeBuyersPlan: figures.hbpMax[language],
    cardRate: figures.defaultCardRate[language],
    gdsLimit: figures.gdsCap[language],
    tdsLimit: figures.tdsCap[language],
    stressTestFloor: figures.stressTestFloor[language],
    mortgageRate: figures.defaultMortgageRate[language],
    stressTestRate: rate(stressTestRate),
    withdrawalRatio: formatNumber(DEFAULT_SWR, language, 2),
    exampleSpending: amount(EXAMPLE_SPENDING),
    exampleTarget: amount(EXAMPLE_SPENDING / DEFAULT_SWR),
    oasQuarter: OAS_QUARTER[language],
    oasMonthly: amount(OAS_MONTHLY_65_TO_74, 2),
    oasYearly: amount(OAS_MONTHLY_65_TO_74 * 12),
    federalLowest: figures.federalLowest[language],
    federalHighest: figures.federalHighest[language],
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

// Worked out once, when the page's code is loaded. After that the answers are plain texts.
export const EN = figuresIn('en')
export const FR = figuresIn('fr')
