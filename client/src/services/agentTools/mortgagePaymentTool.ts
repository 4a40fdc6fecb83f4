import { CMHC_MAX_PRICE, UNINSURED_MIN_DOWN_RATIO } from '../../data/taxYear/homeBuying'
import { cmhcPremiumRate } from '../../engines/mortgageInsurance'
import {
  MORTGAGE_PAYMENT_FREQUENCIES,
  type MortgagePaymentFrequency,
  mortgagePayment,
  numberOfPayments,
} from '../../engines/mortgagePayment'
import { readChoice, readNumber, refuse } from './input'
import { agentTool, line, money, percent } from './report'

const MAX_HOME_PRICE = 100_000_000
const MIN_AMORTIZATION_YEARS = 5
const MAX_AMORTIZATION_YEARS = 35

const MORTGAGE_FREQUENCY_KEYS = Object.keys(MORTGAGE_PAYMENT_FREQUENCIES) as MortgagePaymentFrequency[]
const REQUIRED_DOWN = percent(UNINSURED_MIN_DOWN_RATIO * 100)

function refuseUnwritableLoan(homePrice: number, downPayment: number) {
  if (downPayment >= homePrice) {
    refuse('downPayment must be less than homePrice — there is no mortgage to compute.')
  }
  const downShare = downPayment / homePrice
  if (homePrice >= CMHC_MAX_PRICE && downShare < UNINSURED_MIN_DOWN_RATIO) {
    refuse(
      `A home at ${money(CMHC_MAX_PRICE)} or more cannot be insured, so it requires a down payment of at least ${REQUIRED_DOWN} — ${money(downPayment)} on ${money(homePrice)} is ${percent(downShare * 100)}. No Canadian lender can write this mortgage.`,
    )
  }
}

export const mortgagePaymentTool = agentTool({
  name: 'calculate-mortgage-payment',
  description:
    'Calculate a Canadian mortgage payment from a home price, down payment, interest rate and amortization. Uses Canadian semi-annual compounding, which is required by law and yields a different payment than the monthly compounding used in the United States. Adds the CMHC mortgage default insurance premium to the loan when the down payment is under 20%. Returns the payment per period, the insured loan amount, the CMHC premium, total interest and total paid. Educational estimate computed in the page; it is not mortgage advice and stores nothing.',
  inputSchema: {
    type: 'object',
    properties: {
      homePrice: { type: 'number', description: 'Purchase price of the home in Canadian dollars.' },
      downPayment: { type: 'number', description: 'Down payment in Canadian dollars.' },
      annualRatePct: {
        type: 'number',
        description: 'Annual mortgage interest rate as a PERCENT, e.g. 5.5 for 5.5% (not 0.055).',
      },
      amortizationYears: {
        type: 'number',
        description: 'Amortization period in years. Defaults to 25 (the Canadian standard).',
      },
      paymentFrequency: {
        type: 'string',
        enum: MORTGAGE_FREQUENCY_KEYS,
        description: 'How often payments are made. Defaults to monthly.',
      },
    },
    required: ['homePrice', 'downPayment', 'annualRatePct'],
  },
  path: '/app?tool=mortgage',
  report(input) {
    const homePrice = readNumber(input, 'homePrice', { min: 1, max: MAX_HOME_PRICE })
    const downPayment = readNumber(input, 'downPayment', { min: 0, max: MAX_HOME_PRICE })
    const annualRatePct = readNumber(input, 'annualRatePct', { min: 0, max: 100 })
    const amortizationYears = readNumber(input, 'amortizationYears', {
      min: MIN_AMORTIZATION_YEARS,
      max: MAX_AMORTIZATION_YEARS,
      whenMissing: 25,
    })
    refuseUnwritableLoan(homePrice, downPayment)
    const frequency = readChoice(input, 'paymentFrequency', MORTGAGE_FREQUENCY_KEYS, 'monthly')

    const downShare = downPayment / homePrice
    const baseLoan = homePrice - downPayment
    const premiumRate = cmhcPremiumRate(downShare, homePrice)
    const premium = baseLoan * premiumRate
    const insuredLoan = baseLoan + premium
    const paymentsPerYear = MORTGAGE_PAYMENT_FREQUENCIES[frequency]
    const payment = mortgagePayment(insuredLoan, annualRatePct, amortizationYears, paymentsPerYear)
    const count = numberOfPayments(amortizationYears, paymentsPerYear)
    const totalPaid = payment * count
    return [
      `Canadian mortgage estimate — ${money(homePrice)} home, ${money(downPayment)} down (${percent(downShare * 100)}), ${percent(annualRatePct)} over ${amortizationYears} years`,
      '',
      `Payment (${frequency}):   ${money(payment)}`,
      line('Number of payments:', String(count)),
      '',
      line('Mortgage before CMHC:', money(baseLoan)),
      line(
        'CMHC premium:',
        premium > 0
          ? `${money(premium)} (${percent(premiumRate * 100)}, required under 20% down)`
          : `none (${REQUIRED_DOWN} or more down)`,
      ),
      premium > 0 && line('Insured loan:', money(insuredLoan)),
      '',
      line('Total interest:', money(totalPaid - insuredLoan)),
      line('Total paid:', money(totalPaid)),
      '',
      'Canadian mortgages compound semi-annually, not monthly.',
    ]
  },
})
