/*
 * Lets people try number, percent and range inputs and see figures on metric cards. Field values
 * are mostly kept as text, so an empty or half-typed entry can exist, and they become numbers only
 * where a slider or formatter needs one. Several inputs share one state on purpose of comparison,
 * so typing in one updates its neighbours. The three groups are independent of each other.
 */
import { useState } from 'react'
import { formatCurrency, formatPercent } from '../../src/lib/format'
import { useLanguage } from '../../src/state/language/LanguageProvider'
import { LiveAnnouncer } from '../../src/ui/announce/LiveAnnouncer'
import { useFieldError } from '../../src/ui/fields/useFieldError'
import { MetricCard } from '../../src/ui/metricCard/MetricCard'
import { unitLabel } from '../../src/ui/numberInput/FieldUnitChip'
import { NumberInput } from '../../src/ui/numberInput/NumberInput'
import { PctInput } from '../../src/ui/percentInput/PctInput'
import { RangeField } from '../../src/ui/range/RangeField'
import './fields.css'

/**
 * `amount` feeds the first, the compact and the disabled field, so an edit in either of the first
 * two shows up in all three.
 */
function Amounts() {
  const { t } = useLanguage()
  const [amount, setAmount] = useState('1500')
  const [signed, setSigned] = useState('-250')
  const [year, setYear] = useState('1990')
  // Changes the sign and the spoken label of the down payment, and nothing else. The entry is not
  // converted: 20 dollars becomes 20%.
  const [unit, setUnit] = useState<'amt' | 'pct'>('amt')
  const [share, setShare] = useState('20')
  const [wrong, setWrong] = useState('')
  // The message is there from the start because `wrong` begins empty. Any text removes it, even
  // "0", since a non-empty string is truthy. The result has two parts that both need placing:
  // `fieldProps` on the input and `message` below it.
  const error = useFieldError(wrong ? '' : 'Enter your income to see the result.', { refusal: false })
  return (
    <div className="kit-fields">
      <label>
        Amount
        <NumberInput
          value={amount}
          onChange={setAmount}
          defaultValue="0"
          clearable
          validationRule={{ type: 'currency', allowClamp: true }}
        />
      </label>
      <label>
        Can be negative
        <NumberInput value={signed} onChange={setSigned} allowNegative suffix="CAD" />
      </label>
      <label>
        Birth year
        <NumberInput
          value={year}
          onChange={setYear}
          plain
          validationRule={{ type: 'year', max: 2026, allowClamp: true }}
        />
      </label>
      <label>
        Down payment
        <NumberInput
          value={share}
          onChange={setShare}
          unitToggle={{
            label: unit === 'amt' ? '$' : '%',
            ariaLabel: unitLabel(t, unit),
            // Leaves `share` alone, so the digits stay as typed when the unit flips.
            onToggle: () => setUnit(unit === 'amt' ? 'pct' : 'amt'),
          }}
        />
      </label>
      <div>
        <label htmlFor="kit-wrong">With an error</label>
        <NumberInput inputId="kit-wrong" value={wrong} onChange={setWrong} {...error.fieldProps} />
        {error.message}
      </div>
      <label>
        Read only
        <NumberInput value="123456789.5" onChange={() => {}} readOnly />
      </label>
      <label>
        Compact
        <NumberInput value={amount} onChange={setAmount} compact />
      </label>
      <label>
        Disabled
        <NumberInput value={amount} onChange={setAmount} disabled />
      </label>
    </div>
  )
}

/**
 * Both percent fields and the Share slider work on `rate`. The slider needs a number, so empty or
 * unreadable text counts as 0, and its moves are written back as text. With a step of 3 from 0 the
 * stops are 0, 3, 6 and 9, so the starting 5 and the maximum 10 both lie between or beyond stops.
 */
function Rates() {
  const { language } = useLanguage()
  const [rate, setRate] = useState('5')
  // Held as a number, unlike the rate, because no text field edits it.
  const [age, setAge] = useState(65)
  return (
    <div className="kit-fields">
      <label>
        Rate
        <PctInput value={rate} onChange={setRate} ariaLabel="Rate" clearable defaultValue="5" />
      </label>
      <label>
        Judged by a rule
        <PctInput
          value={rate}
          onChange={setRate}
          validationRule={{ type: 'percent-rate', allowClamp: true }}
        />
      </label>
      <RangeField
        label="Retirement age"
        value={age}
        onChange={setAge}
        min={18}
        max={100}
        hint="The first year without a salary."
      />
      <RangeField
        label="Share"
        value={Number(rate) || 0}
        onChange={(next) => setRate(String(next))}
        min={0}
        max={10}
        step={3}
        format={(value) => formatPercent(value, language, 0)}
      />
    </div>
  )
}

/**
 * One entry drives three cards, which makes it easy to see how long, negative or zero amounts fit
 * each size. The Return card stays at 12.5.
 */
function Figures() {
  const { language } = useLanguage()
  const [amount, setAmount] = useState('1234567.89')
  // An empty field gives 0, because Number('') is 0.
  const value = formatCurrency(Number(amount), language, { decimals: 2 })
  return (
    <>
      <div className="kit-fields">
        <label>
          The figure below
          <NumberInput value={amount} onChange={setAmount} allowNegative ariaLabel="Figure" />
        </label>
      </div>
      <div className="kit-figures">
        <MetricCard value={value} label="Final balance" color="var(--accent-green)" />
        <MetricCard value={value} label="Supporting" size="supporting" unit="/mo" />
        <MetricCard value={value} label="Muted" size="supporting" muted />
        <MetricCard value={formatPercent(12.5, language)} label="Return" />
      </div>
    </>
  )
}

/**
 * The announcer is mounted once here, beside the groups and not inside one of them.
 */
const Fields = () => (
  <>
    <LiveAnnouncer />
    <Amounts />
    <Rates />
    <Figures />
  </>
)

/**
 * Order 40 places the numbers between the forms at 30 and the charts at 50.
 */
export const section = { title: 'Numbers', order: 40, Section: Fields }
