import {
  FHSA_ANNUAL_LIMIT,
  FHSA_LIFETIME_LIMIT,
  RRSP_MATURITY_AGE,
  RRSP_MAX,
} from '../../data/taxYear/registeredAccounts'
import {
  FHSA_MAX_YEARS,
  projectRegisteredAccount,
  REGISTERED_ACCOUNT_KEYS,
} from '../../engines/registeredAccounts'
import {
  MAX_BALANCE_INPUT,
  MAX_MONEY_INPUT,
  PROVINCE_CODES,
  readChoice,
  readNumber,
  refuse,
  type ToolInput,
} from './input'
import { agentTool, line, money, percent } from './report'

const MAX_PROJECTION_YEARS = 100

const ANNUAL_CAPS = { tfsa: undefined, rrsp: RRSP_MAX, fhsa: FHSA_ANNUAL_LIMIT }

const TREATMENT_TEXTS = {
  tax_free: 'Tax-free growth; withdrawals are not taxed.',
  tax_deferred: 'Tax-deferred growth; withdrawals are taxed as income.',
  deduct_and_tax_free: 'Contributions are deductible AND a qualifying first-home withdrawal is tax-free.',
}

/** A refund can be computed only from both. Without them there is none. */
function readIncome(input: ToolInput) {
  if (input.income === undefined && input.province === undefined) return {}
  if (input.income === undefined || input.province === undefined) {
    refuse('income and province must be supplied together (both or neither).')
  }
  return {
    income: readNumber(input, 'income', { min: 0, max: MAX_MONEY_INPUT }),
    provinceCode: readChoice(input, 'province', PROVINCE_CODES),
  }
}

function readReinvestRefund({ reinvestRefund = false }: ToolInput): boolean {
  return typeof reinvestRefund === 'boolean'
    ? reinvestRefund
    : refuse('reinvestRefund must be true or false.')
}

export const registeredAccountTool = agentTool({
  name: 'project-registered-account',
  description:
    'Project the future value of a Canadian registered account — TFSA, RRSP, or FHSA — over a number of years, given a starting balance, an annual contribution and an assumed rate of return. Applies the statutory contribution caps (FHSA annual and lifetime limits, RRSP annual maximum) and, for the deductible accounts (RRSP and FHSA), computes the annual tax deduction refund using real federal and provincial rates when an income and province are supplied. Returns the final balance, total contributions, total growth, total tax refund, and the account tax treatment. Educational estimate computed in the page; it is not investment advice and stores nothing.',
  inputSchema: {
    type: 'object',
    properties: {
      account: {
        type: 'string',
        enum: REGISTERED_ACCOUNT_KEYS,
        description:
          'Which registered account to project: "tfsa" (tax-free growth), "rrsp" (tax-deferred, deductible), or "fhsa" (deductible AND tax-free for a qualifying first-home withdrawal).',
      },
      annualContribution: {
        type: 'number',
        description:
          'Amount contributed each year, in Canadian dollars, before any statutory cap is applied.',
      },
      years: { type: 'number', description: 'Number of years to project. Whole years.' },
      annualReturnPct: {
        type: 'number',
        description: 'Assumed annual rate of return as a PERCENT, e.g. 6 for 6% (not 0.06).',
      },
      startingBalance: {
        type: 'number',
        description: 'Balance already in the account today, in Canadian dollars. Defaults to 0.',
      },
      income: {
        type: 'number',
        description:
          'Gross annual income in Canadian dollars. Optional; used ONLY to compute the RRSP/FHSA deduction refund. Ignored for TFSA. Requires province.',
      },
      province: {
        type: 'string',
        enum: PROVINCE_CODES,
        description:
          'Two-letter province or territory code. Optional; required alongside income to compute an RRSP/FHSA refund.',
      },
      reinvestRefund: {
        type: 'boolean',
        description:
          "If true, each year's RRSP/FHSA tax refund is added to the FOLLOWING year's contribution (the refund arrives the next spring). Defaults to false.",
      },
      fhsaAlreadyContributed: {
        type: 'number',
        description:
          'FHSA only: dollars already contributed in past years, which count against the lifetime limit. Defaults to 0.',
      },
    },
    required: ['account', 'annualContribution', 'years', 'annualReturnPct'],
  },
  path: '/app?tool=registered',
  report(input) {
    const account = readChoice(input, 'account', REGISTERED_ACCOUNT_KEYS)
    const annualContribution = readNumber(input, 'annualContribution', { min: 0, max: MAX_MONEY_INPUT })
    const years = readNumber(input, 'years', { min: 1, max: MAX_PROJECTION_YEARS, integer: true })
    const annualReturnPct = readNumber(input, 'annualReturnPct', { min: -100, max: 100 })
    const balance = { min: 0, max: MAX_BALANCE_INPUT, whenMissing: 0 }
    const startingBalance = readNumber(input, 'startingBalance', balance)
    const fhsaAlreadyContributed = readNumber(input, 'fhsaAlreadyContributed', balance)
    const person = readIncome(input)
    const reinvestRefund = readReinvestRefund(input)

    const isFhsa = account === 'fhsa'
    const projection = projectRegisteredAccount({
      account,
      startingBalance,
      annualContribution,
      returnRate: annualReturnPct / 100,
      years,
      ...person,
      annualContributionCap: ANNUAL_CAPS[account],
      lifetimeContributionCap: isFhsa ? FHSA_LIFETIME_LIMIT : undefined,
      alreadyContributed: isFhsa ? fhsaAlreadyContributed : 0,
      reinvestRefund: account !== 'tfsa' && reinvestRefund,
    })

    const name = account.toUpperCase()
    const requested = annualContribution * years
    const notes = [
      account !== 'tfsa' &&
        person.income === undefined &&
        `No income/province supplied, so no ${name} deduction refund was computed.`,
      account === 'rrsp' &&
        years > 1 &&
        `The owner's age isn't known here, so every year has a contribution; an RRSP takes none after the year its owner turns ${RRSP_MATURITY_AGE}.`,
      isFhsa &&
        years > FHSA_MAX_YEARS &&
        `An FHSA must close by its ${FHSA_MAX_YEARS}th anniversary, so a ${years}-year single-FHSA projection exceeds the CRA participation period.`,
      projection.totalContributions < requested - 0.01 &&
        `Contributions were capped by the statutory ${name} limit: ${money(projection.totalContributions)} of the ${money(requested)} requested.`,
    ].filter((note) => note !== false)
    return [
      `${name} projection — ${years} year${years === 1 ? '' : 's'} at ${percent(annualReturnPct)}`,
      '',
      line('Starting balance:', money(startingBalance)),
      line('Final balance:', money(projection.finalBalance)),
      line('Total contributions:', money(projection.totalContributions)),
      line('Total growth:', money(projection.totalGrowth)),
      projection.totalTaxRefund > 0 && line('Total tax refund:', money(projection.totalTaxRefund)),
      '',
      `Tax treatment: ${TREATMENT_TEXTS[projection.taxTreatment]}`,
      ...(notes.length > 0 ? ['', 'Notes:', ...notes.map((note) => `  • ${note}`)] : []),
    ]
  },
})
