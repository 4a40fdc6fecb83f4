import { DEFAULT_CAR_MAINTENANCE_PCT, DEFAULT_LOAN_RATE_PCT } from '../../data/calculatorDefaults'
import { parseNumberOr } from '../../lib/parseNumberOr'
import type { ToolRecord } from '../../state/toolStorage/toolStorage'
import { choice, entry, type FormValues, yesNo } from '../kit/form/fields'
import { addOnsField } from './addOns'

export const LOAN_YEARS = ['3', '4', '5', '6', '7', '8'] as const
export const LEASE_MONTHS = ['24', '36', '48', '60'] as const

/** Percent of the price; also counts while the field is empty. */
export const DEFAULT_RESIDUAL_PCT = 55

const unit = (initial: 'amt' | 'pct') => choice(['amt', 'pct'], initial)

export const CAR_FORM = {
  mode: choice(['loan', 'lease'], 'loan'),
  condition: choice(['new', 'used'], 'new'),
  /** Dollars. */
  loanVehiclePrice: entry(),
  leaseVehiclePrice: entry(),
  /** Dollars, or percent of the price. */
  loanDownPayment: entry(),
  loanDownMode: unit('amt'),
  leaseDownPayment: entry(),
  leaseDownMode: unit('amt'),
  tradeIn: entry(),
  tradeInOwed: entry(),
  /** Years. */
  loanTerm: choice(LOAN_YEARS, '5'),
  /** Percent a year. */
  loanRate: entry(String(DEFAULT_LOAN_RATE_PCT)),
  /** Months. */
  leaseTerm: choice(LEASE_MONTHS, '48'),
  leaseRate: entry('4.99'),
  /** Percent of the price. */
  residualPct: entry(String(DEFAULT_RESIDUAL_PCT)),
  energyType: choice(['gas', 'electric'], 'gas'),
  /** While the calculator is open, the cost is worked out, not typed. */
  gasCalcOpen: yesNo(false, 'value'),
  /** Dollars a month, as the other running costs. */
  gasAmount: entry(),
  /** Dollars a litre; blank for the province's price. */
  gasPrice: entry(),
  kmPerYear: entry(),
  /** Litres. */
  fuelConsumption: entry(),
  elecCalcOpen: yesNo(false, 'value'),
  elecAmount: entry(),
  /** Cents a kilowatt-hour; blank for the province's price. */
  elecPrice: entry(),
  kwhPer100km: entry(),
  parking: entry(),
  insurance: entry(),
  /** Dollars a month, or percent of the price a year. */
  maintValue: entry(String(DEFAULT_CAR_MAINTENANCE_PCT)),
  maintValueMode: unit('pct'),
  addOns: addOnsField,
}

export type CarValues = FormValues<typeof CAR_FORM>

/** Only new cars are leased. */
export const carRules = ({ mode, condition }: CarValues): Partial<CarValues> | undefined =>
  mode === 'lease' && condition === 'used' ? { condition: 'new' } : undefined

/** Every form once began with this price. */
const FORMER_GAS_PRICE = '1.65'

const numberIn = (stored: unknown) => parseNumberOr(entry().read(stored), 0)

const wasOpen = (stored: unknown, formerMode: boolean) => yesNo(false).read(stored) ?? formerMode

/** Maintenance was once an amount, or a percentage with a calculator of its own. */
function formerMaintenance(record: ToolRecord): string | undefined {
  const { maintPct, maintAmount } = record
  if (wasOpen(record.maintCalcOpen, record.maintMode === 'pct') && maintPct !== undefined) {
    const price = record.mode === 'lease' ? record.leaseVehiclePrice : record.loanVehiclePrice
    const yearly = (numberIn(price) * numberIn(maintPct)) / 100
    return String(Math.round(yearly / 12))
  }
  return entry().read(maintAmount) || undefined
}

/** Converts a form that an earlier release has stored. */
export function migrateCarForm(record: ToolRecord): ToolRecord {
  const gasCalcOpen = wasOpen(record.gasCalcOpen, record.gasMode === 'calc')
  const maintenance = record.maintValue === undefined ? formerMaintenance(record) : undefined
  return {
    ...record,
    gasCalcOpen,
    ...(record.gasPrice === FORMER_GAS_PRICE && !gasCalcOpen && { gasPrice: '' }),
    ...(maintenance !== undefined && { maintValue: maintenance, maintValueMode: 'amt' }),
  }
}
