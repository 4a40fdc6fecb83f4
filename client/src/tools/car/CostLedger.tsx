import { type ReactNode, useState } from 'react'
import { parseNumberOr } from '../../lib/parseNumberOr'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTheme } from '../../state/theme/ThemeProvider'
import { FieldRow } from '../../ui/fields/FieldRow'
import { NumberInput } from '../../ui/numberInput/NumberInput'
import { InfoTip } from '../../ui/tooltip/InfoTip'
import { UnitInput } from '../kit/form/UnitInput'
import { financedBreakdown, leasePaymentBreakdown } from './breakdowns'
import './car.css'
import { costColor } from './costLook'
import { EnergyCalculator, EnergyInput } from './Energy'
import type { CostKey } from './figures'
import { RESULT_TEXTS } from './resultTexts'
import type { Car } from './useCar'

/** Room for the longest name of an energy beside its amount. */
const FIELD_PX = 176

interface CostLedgerProps {
  car: Car
  /** The highlighted row. */
  active: string | null
  /** Reports which row has the pointer, or else the focus. */
  onMark: (key: CostKey | null) => void
}

/** What the car costs each month: the payment, and the running costs to be filled in. */
export function CostLedger({ car, active, onMark }: CostLedgerProps) {
  const { language } = useLanguage()
  const text = RESULT_TEXTS[language]
  const { theme } = useTheme()
  const [pointed, setPointed] = useState<CostKey | null>(null)
  const [focused, setFocused] = useState<CostKey | null>(null)
  const { form, figures, maintenance } = car
  const { values } = form
  const point = (key: CostKey | null) => {
    setPointed(key)
    onMark(key ?? focused)
  }
  const focus = (key: CostKey | null) => {
    setFocused(key)
    onMark(pointed ?? key)
  }
  const row = (key: CostKey, name: string, tip: string, field: ReactNode, below?: ReactNode) => (
    <div
      className="car-cost"
      data-active={active === key}
      onPointerEnter={(event) => {
        if (event.pointerType === 'mouse') point(key)
      }}
      onFocus={() => focus(key)}
      onBlur={() => focus(null)}
    >
      <FieldRow
        valueWidth={FIELD_PX}
        label={
          <span className="car-cost__name">
            <i style={{ background: costColor(key, theme) }} aria-hidden />
            {name}
            <InfoTip text={tip} />
          </span>
        }
      >
        {field}
      </FieldRow>
      {below}
    </div>
  )
  const amountField = (key: 'parking' | 'insurance') => (
    <NumberInput
      value={values[key]}
      onChange={(amount) => form.set(key, amount)}
      ariaLabel={text[key]}
      placeholder="0"
      suffix="$"
      validationRule={{ type: 'currency', allowClamp: true }}
    />
  )
  const paymentTip = figures.isLease
    ? leasePaymentBreakdown(figures, language)
    : financedBreakdown(figures, values.loanTerm, parseNumberOr(values.loanRate, 0), language)
  return (
    <div onPointerLeave={() => point(null)}>
      {row(
        'payment',
        text.payment,
        paymentTip,
        <NumberInput
          value={String(Math.round(figures.payment))}
          onChange={() => {}}
          ariaLabel={text.payment}
          suffix="$"
          allowNegative
          readOnly
        />,
      )}
      {row('parking', text.parking, text.parkingTip, amountField('parking'))}
      {row('insurance', text.insurance, text.insuranceTip, amountField('insurance'))}
      {row(
        'maintenance',
        text.maintenance,
        text.maintenanceTip,
        <UnitInput
          unitValue={maintenance}
          ariaLabel={text.maintenance}
          placeholder="0"
          validationRule={
            maintenance.unit === 'amt'
              ? { type: 'currency', allowClamp: true }
              : { type: 'percent-rate', max: 100, allowClamp: true }
          }
        />,
      )}
      {row(
        'fuel',
        text.energy,
        values.energyType === 'gas' ? text.gasTip : text.electricTip,
        <EnergyInput car={car} />,
        <EnergyCalculator car={car} />,
      )}
    </div>
  )
}
