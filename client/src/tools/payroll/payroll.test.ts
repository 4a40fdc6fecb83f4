import { expect, test } from 'vitest'
import { initialValues, readValues } from '../kit/form/fields'
import { type DeductionNames, estimatePay, hourlyIncome } from './calculation'
import { migratePayrollForm, PAYROLL_FORM, type PayrollValues, payrollRules } from './form'
import { payrollBreakdown, payrollLines } from './lines'
import { nextThousandSeries, salaryAxisTicks, salaryChartRange } from './nextThousand'

const NAMES: DeductionNames = { groupInsurance: 'Group Insurance', unionDues: 'Union Dues', other: 'Other' }
const DEFAULTS = initialValues(PAYROLL_FORM)
const form = (values: Partial<PayrollValues> = {}): PayrollValues => ({
  ...DEFAULTS,
  grossInput: '60000',
  ...values,
})
const advanced = (values: Partial<PayrollValues>) => form({ tab: 'advanced', ...values })

function pay(values: PayrollValues) {
  const estimate = estimatePay({ values, names: NAMES })
  if (!estimate) throw new Error('No pay')
  return estimate
}
const linesOf = (values: PayrollValues) => payrollLines(pay(values), values, 'en')
const withheld = (values: PayrollValues) => pay(values).result.totalStatutory

test('a salary of 60,000, every two weeks', () => {
  const ontario = pay(form()).result
  expect(ontario.grossPeriod).toBeCloseTo(2307.69, 2)
  expect(ontario.totalDeductions).toBeCloseTo(486.93, 2)
  expect(ontario.netPay).toBeCloseTo(1820.76, 2)
  expect(linesOf(form()).map(({ label }) => label)).toEqual([
    'Federal Tax',
    'Provincial Tax',
    'CPP',
    'Employment Insurance (EI)',
    'Ontario Health Premium',
  ])

  const inQuebec = form({ selectedProvince: 'QC' })
  const { result } = pay(inQuebec)
  expect(result.netPay).toBeCloseTo(1743.41, 2)
  const [federal, abatement, , qpp, ei, qpip] = linesOf(inQuebec)
  expect(abatement).toMatchObject({ label: 'QC Abatement (-16.5%)', isCredit: true })
  expect(abatement?.amount).toBeCloseTo(-33.65, 2)
  expect((federal?.amount ?? 0) + (abatement?.amount ?? 0)).toBeCloseTo(result.fedTax, 6)
  expect([qpp?.label, qpip?.label]).toEqual(['QPP', 'QPIP'])
  expect(ei?.tip).toContain('1.30% (reduced in QC)')
})

test('the salary behind a wanted net pay, where one leaves it', () => {
  const wanted = form({ inputMode: 'net', netInput: '2000' })
  expect(pay(wanted).result.grossAnnual.toFixed(2)).toMatchInlineSnapshot(`"67245.41"`)
  expect(pay(wanted).result.netPay).toBeCloseTo(2000, 2)
  // On the simple tab, `workMode` has no effect: hourly wages belong to the advanced one.
  expect(pay({ ...wanted, workMode: 'hourly' }).result.netPay).toBeCloseTo(2000, 2)
  expect(pay({ ...wanted, netInput: '' }).result.grossAnnual).toBe(60_000)
  const all = { ...wanted, tab: 'advanced', rrspEmployee: '100', rrspEmployeeMode: 'pct' } as const
  expect(estimatePay({ values: all, names: NAMES })).toBeNull()
  expect(estimatePay({ values: DEFAULTS, names: NAMES })).toBeNull()
})

test('wages and tips make a year’s income', () => {
  const wages = advanced({ workMode: 'hourly', hourlyRate: '25', tipsPerWeek: '50' })
  expect(hourlyIncome(wages)).toBe(54_600)
  expect(pay(wages).result.grossAnnual).toBe(54_600)
  expect(pay({ ...wages, tab: 'simple' }).result.grossAnnual).toBe(60_000)
})

test('the advanced fields count in their tab only', () => {
  const values = advanced({
    situation: 'second_job',
    groupInsurance: '20',
    unionDues: '10',
    customDeductions: [
      { id: 1, label: '', annualAmount: '30' },
      { id: 2, label: 'Parking', annualAmount: '0' },
    ],
    rpaEmployer: '100',
    rrspEmployerMatch: '5',
    rrspEmployerMatchMode: 'pct',
  })
  const { result, employer } = pay(values)
  expect(result.extraDeductions.map(({ label, amount }) => [label, Math.round(amount)])).toEqual([
    ['Group Insurance', 20],
    ['Union Dues', 10],
    ['Other', 30],
  ])
  expect(employer.annual).toBeCloseTo(26 * 100 + 3000, 6)
  expect(employer.perPeriod).toBeCloseTo(employer.annual / 26, 6)
  expect(pay({ ...values, tab: 'simple' })).toMatchObject({
    result: { totalExtra: 0 },
    employer: { annual: 0 },
  })

  const single = withheld(advanced({}))
  // The first job has used both basic amounts already.
  const basicAmounts = 16_452 * 0.14 + 12_989 * 0.0505
  expect((withheld(advanced({ situation: 'second_job' })) - single) * 26).toBeCloseTo(basicAmounts, 2)
  expect(withheld(advanced({ situation: 'married_dependent' }))).toBeLessThan(single)
})

test('the parts of the pay make up the whole', () => {
  const { result } = pay(advanced({ rrspEmployee: '5', rrspEmployeeMode: 'pct' }))
  const parts = payrollBreakdown(result, 'ON', 'en')
  expect(parts.at(-1)?.label).toBe('Net')
  expect(parts.reduce((sum, { value }) => sum + value, 0)).toBeCloseTo(result.grossPeriod, 6)
})

const changed = (before: PayrollValues, change: Partial<PayrollValues>) => {
  const values = { ...before, ...change }
  return { ...values, ...payrollRules(values, before) }
}

test('amounts keep their yearly total when what they are for changes', () => {
  const biweekly = advanced({
    netInput: '2000',
    rpaEmployee: '100',
    rrspEmployee: '5',
    rrspEmployeeMode: 'pct',
    groupInsurance: '100',
    unionDues: '',
    customDeductions: [{ id: 1, label: 'Parking', annualAmount: '30' }],
  })
  const monthly = changed(biweekly, { frequency: 'monthly' })
  expect(monthly).toMatchObject({
    netInput: '4333.33',
    rpaEmployee: '216.67',
    rrspEmployee: '5',
    groupInsurance: '216.67',
    unionDues: '',
    customDeductions: [{ annualAmount: '65.00' }],
  })
  const yearly = changed(biweekly, { retirementInputMode: 'annual', deductionsInputMode: 'annual' })
  expect(yearly).toMatchObject({ netInput: '2000', rpaEmployee: '2600.00', groupInsurance: '2600.00' })
  expect(changed(yearly, { frequency: 'monthly' })).toMatchObject({
    netInput: '4333.33',
    rpaEmployee: '2600.00',
    groupInsurance: '2600.00',
  })
  expect(changed(yearly, { retirementInputMode: 'perPay' }).rpaEmployee).toBe('100.00')
})

test('the first wage is the one that makes the salary', () => {
  const salaried = advanced({ grossInput: '85000' })
  const wage = (before: PayrollValues) => changed(before, { workMode: 'hourly' }).hourlyRate
  expect(wage(salaried)).toBe('40.87')
  expect(wage({ ...salaried, hoursPerWeek: '' })).toBe('40.87')
  expect(wage({ ...salaried, hourlyRate: '22' })).toBe('22')
  expect(wage({ ...salaried, grossInput: '' })).toBe('')
})

test('an older record still says which amounts are percentages', () => {
  const record = { rrspEmployee: '5', rrspIsPercent: true, rrspEmployerMatch: '3', rrspMatchIsPercent: false }
  expect(readValues(PAYROLL_FORM, migratePayrollForm(record), DEFAULTS)).toMatchObject({
    rrspEmployeeMode: 'pct',
    rrspEmployerMatchMode: 'amt',
  })
  expect(migratePayrollForm({ ...record, rrspEmployeeMode: 'amt' }).rrspEmployeeMode).toBe('amt')
})

test('where the next thousand dollars of salary go', () => {
  const points = nextThousandSeries(65_000, 'ON', {})
  expect(points).toHaveLength(171)
  const own = points.find(({ gross }) => gross === 65_000)
  for (const [part, dollars] of Object.entries({ keep: 643.2, tax: 281, pension: 59.5, ei: 16.3 })) {
    expect(own?.[part as 'keep']).toBeCloseTo(dollars, 2)
  }
  expect(nextThousandSeries(65_500, 'ON', {})).toHaveLength(172)
  expect(nextThousandSeries(750_000, 'ON', {})).toHaveLength(241)
  expect(nextThousandSeries(0, 'ON', {})).toEqual([])
  for (const { other } of nextThousandSeries(65_000, 'QC', { rrspShareOfGross: 0.05 })) {
    expect(other).toBeCloseTo(50, 2)
  }
})

test('the chart reaches as far as the salary, and its labels have room', () => {
  expect(salaryChartRange(12_345)).toEqual({ lo: 10_000, hi: 200_000, step: 1_000 })
  expect(salaryChartRange(750_000)).toEqual({ lo: 30_000, hi: 750_000, step: 3_000 })
  expect(salaryChartRange(Number.NaN)).toEqual(salaryChartRange(65_000))
  expect(salaryAxisTicks({ lo: 30_000, hi: 200_000 })).toEqual([30_000, 100_000, 150_000, 200_000])
  expect(salaryAxisTicks({ lo: 10_000, hi: 200_000 })).toEqual([10_000, 50_000, 100_000, 150_000, 200_000])
})
