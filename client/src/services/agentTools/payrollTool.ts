import { calculatePayroll, PAY_FREQUENCIES, type PayFrequency } from '../../engines/payroll'
import { MAX_MONEY_INPUT, PROVINCE_CODES, readChoice, refuse, type ToolInput } from './input'
import { agentTool, line, money, percent } from './report'

const PAY_FREQUENCY_KEYS = Object.keys(PAY_FREQUENCIES) as PayFrequency[]

function readSalary({ grossAnnual }: ToolInput): number {
  if (typeof grossAnnual !== 'number' || !Number.isFinite(grossAnnual)) {
    return refuse('grossAnnual must be a number, in Canadian dollars.')
  }
  if (grossAnnual < 0) refuse('grossAnnual cannot be negative.')
  if (grossAnnual > MAX_MONEY_INPUT) refuse(`grossAnnual must be ${money(MAX_MONEY_INPUT)} or less.`)
  return grossAnnual
}

export const payrollTool = agentTool({
  name: 'estimate-canadian-payroll',
  description:
    'Estimate Canadian take-home pay from a gross annual salary, for a given province or territory and pay frequency. Returns gross and net per pay period, federal and provincial tax, CPP/QPP, EI, QPIP (Quebec), and the effective and marginal tax rates. Uses current-year Canadian tax data, including Quebec-specific QPP/QPIP handling and the Quebec federal abatement. Educational estimate computed in the page; it is not payroll advice and stores nothing.',
  inputSchema: {
    type: 'object',
    properties: {
      grossAnnual: {
        type: 'number',
        description: 'Gross annual salary in Canadian dollars, before deductions.',
      },
      province: {
        type: 'string',
        enum: PROVINCE_CODES,
        description: 'Two-letter Canadian province or territory code, e.g. QC, ON, BC.',
      },
      payFrequency: {
        type: 'string',
        enum: PAY_FREQUENCY_KEYS,
        description: 'How often pay is received. "weekly53" covers a 53-pay year. Defaults to biweekly.',
      },
    },
    required: ['grossAnnual', 'province'],
  },
  path: '/app?tool=payroll',
  report(input) {
    const salary = readSalary(input)
    const province = readChoice(input, 'province', PROVINCE_CODES)
    const frequency = readChoice(input, 'payFrequency', PAY_FREQUENCY_KEYS, 'biweekly')
    const pay = calculatePayroll(salary, province, frequency)
    return [
      `Take-home pay estimate — ${province}, ${frequency}, ${money(salary)} gross annual`,
      '',
      line('Gross per period:', money(pay.grossPeriod)),
      line('Net per period:', money(pay.netPay)),
      line('Net per year:', money(pay.netAnnual)),
      '',
      'Deductions per period:',
      line('  Federal tax:', money(pay.fedTax)),
      line('  Provincial tax:', money(pay.provTax)),
      line('  CPP/QPP:', money(pay.cpp + pay.cpp2)),
      line('  EI:', money(pay.ei)),
      pay.qpip > 0 && line('  QPIP (Quebec):', money(pay.qpip)),
      pay.qcAbatement > 0 && line('  Quebec abatement:', `\u2212${money(pay.qcAbatement)}`),
      line('  Total:', money(pay.totalDeductions)),
      '',
      line('Effective tax rate:', percent(pay.effectiveRate)),
      line('Marginal tax rate:', percent(pay.marginalRate)),
    ]
  },
})
