import { afterEach, expect, test, vi } from 'vitest'
import { registerWebmcpTools, resetWebmcpTools, WEBMCP_TOOLS } from './registerAgentTools'

const [payroll, account, mortgage] = WEBMCP_TOOLS.map(
  (tool) => async (input: object) => (await tool.execute({ ...input })).content[0].text,
) as [Ask, Ask, Ask]
type Ask = (input: object) => Promise<string>

afterEach(() => {
  resetWebmcpTools()
  vi.unstubAllGlobals()
})

test('a mortgage under 20% down', async () => {
  const answer = await mortgage({ homePrice: 500_000, downPayment: 50_000, annualRatePct: 5.5 })
  for (const line of [
    'Payment (monthly):   $2,831.91',
    'CMHC premium:          $13,950.00 (3.10%, required under 20% down)',
    'Insured loan:          $463,950.00',
    'Total interest:        $385,623.39',
    'Total paid:            $849,573.39',
    'Not financial advice. / Pas un conseil financier.',
  ]) {
    expect(answer.split('\n')).toContain(line)
  }
})

test('a loan without interest costs nothing, also after rounding', async () => {
  const answer = await mortgage({ homePrice: 520_000, downPayment: 52_000, annualRatePct: 0 })
  expect(answer).toContain('Total interest:        $0.00')
})

test('take-home pay', async () => {
  const answer = (await payroll({ grossAnnual: 60_000, province: 'ON' })).split('\n')
  expect(answer).toContain('Net per period:        $1,820.76')
  expect(answer).toContain('Effective tax rate:    21.10%')
  expect(answer).toContain('Marginal tax rate:     29.65%')
  expect(await payroll({ grossAnnual: 0, province: 'ON' })).toContain('Effective tax rate:    0.00%')
})

test('a home-buyer’s account that runs past its end and its limit', async () => {
  const answer = await account({ account: 'fhsa', annualContribution: 8_000, years: 16, annualReturnPct: 0 })
  expect(answer).toMatch(/^FHSA projection — 16 years at 0\.00%\n/)
  expect(answer).toContain(
    '  • An FHSA must close by its 15th anniversary, so a 16-year single-FHSA projection exceeds the CRA participation period.',
  )
  expect(answer).toContain('limit: $40,000.00 of the $128,000.00 requested.')
  const lost = await account({ account: 'tfsa', annualContribution: 1_000, years: 1, annualReturnPct: -100 })
  expect(lost).toContain('— 1 year at -100.00%')
  expect(lost).toContain('Total growth:          $-1,000.00')
  expect(lost).not.toContain('Notes:')
})

test('an RRSP says until when it takes contributions, since nobody tells its owner’s age', async () => {
  const answer = (years: number) =>
    account({ account: 'rrsp', annualContribution: 10_000, years, annualReturnPct: 5 })
  expect(await answer(25)).toContain('an RRSP takes none after the year its owner turns 71.')
  expect(await answer(1)).not.toContain('71')
})

const loan = { homePrice: 500_000, downPayment: 50_000, annualRatePct: 5 }
const projection = { account: 'rrsp', annualContribution: 1, years: 5, annualReturnPct: 5 }
test.each([
  [payroll, { grossAnnual: '60000', province: 'ON' }, 'grossAnnual must be a number, in Canadian dollars.'],
  [payroll, { grossAnnual: 1e8, province: 'ON' }, 'grossAnnual must be $10,000,000.00 or less.'],
  [
    payroll,
    { grossAnnual: 1, province: 'ON', payFrequency: null },
    'payFrequency must be one of: annual, monthly, semimonthly, biweekly, weekly, weekly53.',
  ],
  [account, { ...projection, account: 'toString' }, 'account must be one of: tfsa, rrsp, fhsa.'],
  [account, { ...projection, years: 1.5 }, 'years must be a whole number.'],
  [account, { ...projection, startingBalance: null }, 'startingBalance must be a number.'],
  [account, { ...projection, income: 1 }, 'income and province must be supplied together (both or neither).'],
  [
    mortgage,
    { ...loan, downPayment: 500_000 },
    'downPayment must be less than homePrice — there is no mortgage to compute.',
  ],
  [mortgage, { ...loan, amortizationYears: 4 }, 'amortizationYears must be 5 or more.'],
  [
    mortgage,
    { ...loan, homePrice: 1_500_000, downPayment: 150_000, paymentFrequency: 'daily' },
    'A home at $1,500,000.00 or more cannot be insured, so it requires a down payment of at least 20.00% — $150,000.00 on $1,500,000.00 is 10.00%. No Canadian lender can write this mortgage.',
  ],
])('refused with a sentence: %#', async (ask, input, message) => {
  expect(await ask(input)).toBe(`Error: ${message}`)
})

test('the browser is offered the tools once, and keeps those that it accepts', async () => {
  expect(await registerWebmcpTools()).toBe(false)
  const offered: string[] = []
  const registerTool = ({ name }: { name: string }) => {
    offered.push(name)
    if (name === 'project-registered-account') throw new Error('refused')
  }
  vi.stubGlobal('document', { modelContext: { registerTool } })
  const warn = vi.spyOn(console, 'warn').mockReturnValue()
  expect(await Promise.all([registerWebmcpTools(), registerWebmcpTools()])).toEqual([true, false])
  expect(offered).toEqual([
    'estimate-canadian-payroll',
    'project-registered-account',
    'calculate-mortgage-payment',
  ])
  expect(warn).toHaveBeenCalledOnce()
})
