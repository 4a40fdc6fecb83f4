import { parseNumberOr } from '../../lib/parseNumberOr'
import { isRecord } from '../../lib/record'
import { type FormField, parsed } from '../kit/form/fields'

export type CarCondition = 'new' | 'used'

/** What a dealer adds to the price. */
export interface DealerAddOn {
  key: string
  labelEn: string
  labelFr: string
  /** Dollars before tax. */
  amount: number
  taxable: boolean
  /** Part of the loan or the lease; otherwise it is paid at once. */
  financed: boolean
  /** Doesn't apply to a used car. */
  newOnly: boolean
  /** The law decides whether it is taxed, so the person can't change it. */
  locked: boolean
}

const addOn = (
  key: string,
  labelEn: string,
  labelFr: string,
  traits: Partial<DealerAddOn> = {},
): DealerAddOn => ({
  key,
  labelEn,
  labelFr,
  amount: 0,
  taxable: true,
  financed: true,
  newOnly: false,
  locked: true,
  ...traits,
})

export const DEALER_ADD_ONS: readonly DealerAddOn[] = [
  addOn('warranty', 'Extended Warranty', 'Garantie prolongée'),
  addOn('gap', 'GAP Insurance', 'Assurance GAP', { taxable: false }),
  addOn('tires', 'Tire Package', 'Ensemble de pneus'),
  addOn('paint', 'Paint/Rust Protection', 'Protection peinture/rouille'),
  addOn('admin', 'Dealer Admin Fee', 'Frais admin. du concessionnaire', { financed: false }),
  addOn('freight', 'Freight / PDI', 'Transport / préparation', { newOnly: true }),
  addOn('actax', 'A/C Excise Tax', 'Taxe d’accise A/C', { amount: 100, taxable: false, newOnly: true }),
  addOn('tirerecycle', 'Tire Recycling Fee', 'Frais de recyclage des pneus', {
    taxable: false,
    financed: false,
  }),
  addOn('other', 'Other', 'Autre', { locked: false }),
]

const answerOr = (stored: unknown, fallback: boolean) => (typeof stored === 'boolean' ? stored : fallback)

/** Stored as one JSON text. It keeps what a person can change in each row; a damaged row gets its defaults again. */
export const addOnsField: FormField<readonly DealerAddOn[]> = {
  initial: DEALER_ADD_ONS,
  read(stored) {
    const list = typeof stored === 'string' ? parsed(stored) : stored
    if (!Array.isArray(list)) return undefined
    const records = list.filter(isRecord)
    return DEALER_ADD_ONS.map((row) => {
      const own = records.find(({ key }) => key === row.key)
      if (!own) return row
      return {
        ...row,
        amount: Math.max(0, parseNumberOr(String(own.amount), row.amount)),
        taxable: row.locked ? row.taxable : answerOr(own.taxable, row.taxable),
        financed: answerOr(own.financed, row.financed),
      }
    })
  },
  write: (rows) => JSON.stringify(rows),
}

export const isOffered = ({ newOnly }: DealerAddOn, condition: CarCondition) =>
  !(newOnly && condition === 'used')

/** The rows that cost something. */
export const chargedAddOns = (rows: readonly DealerAddOn[], condition: CarCondition) =>
  rows.filter((row) => isOffered(row, condition) && row.amount > 0)

export interface AddOnTotals {
  financedPreTax: number
  financedTax: number
  upfrontPreTax: number
  upfrontTax: number
}

export function addOnTotals(rows: readonly DealerAddOn[], taxRate: number, condition: CarCondition) {
  const totals: AddOnTotals = { financedPreTax: 0, financedTax: 0, upfrontPreTax: 0, upfrontTax: 0 }
  for (const { amount, taxable, financed } of chargedAddOns(rows, condition)) {
    totals[financed ? 'financedPreTax' : 'upfrontPreTax'] += amount
    totals[financed ? 'financedTax' : 'upfrontTax'] += taxable ? amount * taxRate : 0
  }
  return totals
}
