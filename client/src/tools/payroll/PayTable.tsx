import { formatCurrency } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { InfoTip } from '../../ui/tooltip/InfoTip'
import type { PayEstimate } from './calculation'
import type { PayrollValues } from './form'
import { payrollLines } from './lines'
import './payroll.css'
import { TEXTS } from './texts'

interface RowProps {
  label: string
  /** Dollars for each pay, and a year. */
  amounts: readonly [number, number]
  tip?: string
  color?: string
  /** The gross pay, a total, or what is left. */
  kind?: 'gross' | 'total' | 'net'
  isCredit?: boolean
}

function Row({ label, amounts, tip, color, kind, isCredit = false }: RowProps) {
  const { language } = useLanguage()
  const write = (amount: number) =>
    `${isCredit && amount > 0 ? '+' : ''}${formatCurrency(amount, language, { decimals: 2 })}`
  const [perPay] = amounts
  return (
    <tr data-kind={kind} data-sign={perPay < 0 ? 'minus' : isCredit ? 'plus' : undefined}>
      <th scope="row" aria-label={label}>
        {color && <i style={{ background: color }} aria-hidden />}
        {label}
        {/* Keeps the tooltip's icon on the line of the last word. */}
        {tip && (
          <span style={{ whiteSpace: 'nowrap' }}>
            {'\u00a0'}
            <InfoTip text={tip} />
          </span>
        )}
      </th>
      {amounts.map((amount, index) => (
        <td key={index}>{write(amount)}</td>
      ))}
    </tr>
  )
}

/** The pay stub: the gross pay, the deductions, the net pay. */
export function PayTable({ estimate, values }: { estimate: PayEstimate; values: PayrollValues }) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { result } = estimate
  return (
    <table className="pay-table">
      <thead>
        <tr>
          <th scope="col">{text.deduction}</th>
          <th scope="col">{text.per[values.frequency]}</th>
          <th scope="col">{text.yearly}</th>
        </tr>
      </thead>
      <tbody>
        <Row
          kind="gross"
          label={values.workMode === 'hourly' ? text.grossIncome : text.grossSalary}
          amounts={[result.grossPeriod, result.grossAnnual]}
        />
        {payrollLines(estimate, values, language).map(({ amount, annual, ...line }, index) => (
          <Row key={index} {...line} amounts={[-amount, -annual]} />
        ))}
        <Row
          kind="total"
          label={text.totalDeductions}
          amounts={[-result.totalDeductions, -result.totalDeductionsAnnual]}
        />
        <Row kind="net" label={text.netPay} amounts={[result.netPay, result.netAnnual]} />
      </tbody>
    </table>
  )
}
